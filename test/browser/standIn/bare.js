/** Hides the members of an object that hosts don't have. */
export function bare(object, kept) {
  for (let each = object; each && each !== Object.prototype; each = Object.getPrototypeOf(each)) {
    for (const name of Object.getOwnPropertyNames(each)) {
      if (kept.includes(name) || name === 'constructor' || Object.getOwnPropertyDescriptor(object, name)) continue;
      Object.defineProperty(object, name, { value: undefined, writable: true, configurable: true });
    }
  }
  return object;
}

/** Calls the callbacks of an option, as hosts do. */
export function answer(option, isOk, result) {
  if (isOk) option.success?.(result);
  else option.fail?.(result);
  option.complete?.(result);
}

/** Copies the value of a profile's field. These values are plain data that can be stored as JSON. */
export function copyData<T>(data: T): T {
  return data === undefined ? data : (JSON.parse(JSON.stringify(data)) as T);
}

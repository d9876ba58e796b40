import { pageRequest } from './pageRequest.ts';
import type { Runtime } from './Runtime.ts';
import { asOnVivo } from './vivo.ts';

declare const wx: Runtime | undefined;
declare const qq: Runtime | undefined;
declare const tt: Runtime | undefined;
declare const qg: Runtime | undefined;

/** The host's global object and its name. Some hosts also define WeChat's name, so that one is checked last. */
function find(): [name: 'tt' | 'qq' | 'qg' | 'wx', own: Runtime] {
  if (typeof tt !== 'undefined') return ['tt', tt];
  if (typeof qq !== 'undefined') return ['qq', qq];
  if (typeof qg !== 'undefined') return ['qg', qg];
  return ['wx', wx!];
}

/** Adds missing functions under the usual names. */
function withUsualNames(own: Runtime): Runtime {
  const added: Partial<Runtime> = {};
  if (!own.request) added.request = pageRequest;
  if (!own.getFileSystemManager) Object.assign(added, asOnVivo(own as unknown as Parameters<typeof asOnVivo>[0]));
  // Inherits from the host's object instead of copying it, because its functions may need it as `this`.
  return Object.keys(added).length > 0 ? Object.assign(Object.create(own) as Runtime, added) : own;
}

export const [runtimeName, ownRuntime] = find();
export const runtime = withUsualNames(ownRuntime);

import { runtime, runtimeName } from './findRuntime.ts';
import type { RequestOption } from './Runtime.ts';

/** The number of simultaneous requests that hosts allow. OPPO allows twice as many. */
const MOST_AT_ONCE = runtimeName === 'qg' ? 20 : 10;

const waiting: (() => void)[] = [];
let running = 0;

/** Sends a request as soon as the host allows another one. */
export function ask(option: Omit<RequestOption, 'success' | 'fail'>): Promise<{ statusCode: number; data: unknown }> {
  return new Promise((done, fail) => {
    const end = <News>(tell: (news: News) => void) => (news: News) => {
      running--;
      waiting.shift()?.();
      tell(news);
    };
    const start = () => {
      running++;
      runtime.request({ ...option, success: end(done), fail: end(error => fail(new Error(reasonOf(error)))) });
    };
    if (running < MOST_AT_ONCE) start();
    else waiting.push(start);
  });
}

function reasonOf(error: unknown): string {
  return String((error as { errMsg?: string } | undefined)?.errMsg ?? error);
}

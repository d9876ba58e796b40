import { readAnswer, type Answer, type RequestOptions } from '../Answer.ts';
import { ask } from './ask.ts';

const TIMEOUT_MS = 5000;

export async function request({ url, method = 'GET', body, headers, timeoutMs = TIMEOUT_MS, as }: RequestOptions): Promise<Answer> {
  let text: string;
  try {
    const { statusCode, data } = await ask({ url, method, data: body, header: headers, timeout: timeoutMs, dataType: 'text' });
    if (statusCode !== 200) return { ok: false, reason: 'status', status: statusCode };
    text = data as string;
  } catch (error) {
    return { ok: false, reason: String(error).includes('timeout') ? 'timeout' : 'network' };
  }
  return readAnswer(text, as);
}

import { answer } from './bare.js';

const MOST_AT_ONCE = 10;
let running = 0;

/** Like hosts, accepts only absolute addresses, and ten requests at a time. */
export function request(option) {
  const { url, method = 'GET', data, header = {}, dataType = 'json', responseType = 'text', timeout = 60_000 } = option;
  const refuse = errMsg => {
    console.error(errMsg);
    setTimeout(() => answer(option, false, { errMsg }));
  };
  if (!/^https?:/.test(url)) return refuse(`request:fail invalid url "${url}"`);
  if (running >= MOST_AT_ONCE) return refuse(`request:fail exceed max task count: ${url}`);
  running++;
  const signal = window.AbortSignal.timeout(timeout);
  window.fetch(url, { method, headers: header, body: method === 'GET' ? undefined : data, signal }).then(async response => {
    const isJson = responseType === 'text' && dataType === 'json';
    const result = responseType === 'arraybuffer' ? await response.arrayBuffer() : await response.text();
    return { data: isJson ? JSON.parse(result) : result, statusCode: response.status, errMsg: 'request:ok' };
  }).then(
    result => (running--, answer(option, true, result)),
    error => (running--, answer(option, false, { errMsg: signal.aborted ? 'request:fail timeout' : `request:fail ${error}` })),
  );
}

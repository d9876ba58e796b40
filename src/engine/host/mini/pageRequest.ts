import type { RequestOption } from './Runtime.ts';

/** A request with `XMLHttpRequest`, for hosts without a request function of their own. */
export function pageRequest({ url, method = 'GET', data, header = {}, timeout = 0, responseType = 'text', success, fail }: RequestOption): void {
  const asked = new XMLHttpRequest();
  asked.open(method, url);
  asked.timeout = timeout;
  asked.responseType = responseType;
  for (const [name, value] of Object.entries(header)) asked.setRequestHeader(name, value);
  asked.onload = () => success?.({ statusCode: asked.status, data: asked.response });
  asked.onerror = () => fail?.({ errMsg: 'request:fail' });
  asked.ontimeout = () => fail?.({ errMsg: 'request:fail timeout' });
  asked.send(data);
}

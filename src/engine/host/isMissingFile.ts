/** Status codes of a server that is temporarily busy. */
const BUSY = [408, 425, 429];

/** Whether a status code means that the file doesn't exist, so that a retry is useless. */
export const isMissingFile = (status: number): boolean => status >= 400 && status < 500 && !BUSY.includes(status);

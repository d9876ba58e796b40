/** The server is there, and has no time just now. */
const BUSY = [408, 425, 429];

/** Whether an answer says that there is no such file, so that nobody asks again. */
export const isGone = (status: number): boolean => status >= 400 && status < 500 && !BUSY.includes(status);

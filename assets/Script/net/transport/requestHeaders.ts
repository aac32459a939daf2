/** The same for every try of one request: what arrives twice takes effect once. */
export const REQUEST_ID = 'CX-Request-Id';
/** Milliseconds since the child did what is reported. */
export const REQUEST_AGE = 'CX-Request-Age';

export const newRequestId = () => `${Date.now()}-${Math.random()}`;

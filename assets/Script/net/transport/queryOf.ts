/** What would end or change a value; anything else the HTTP client escapes by itself. */
const reserved = /[%&=+#]/g;

/** The record as a query, in the order of its fields. */
export function queryOf(params: object): string {
  return Object.entries(params)
    .map(([key, value]) => `${escapeReserved(key)}=${escapeReserved(textOf(value))}`)
    .join('&');
}

function escapeReserved(text: string): string {
  return text.replace(reserved, encodeURIComponent);
}

function textOf(value: unknown): string {
  if (value === undefined || value === null) return '';
  if (typeof value === 'object' && !Array.isArray(value)) return JSON.stringify(value);
  return String(value);
}

import { services } from '../services.ts';

const MASK = '***';

// Making the pattern costs far more than using it, and every log line needs it: kept until a secret changes.
let pattern = /(?!)/g;
let patternOf = '';

/** Takes the user token and the application's keys out of a text, plain or percent-encoded, however often. */
export function redact(text: string): string {
  const secrets = [services.userModel()?.userToken, ...services.applicationKeys()]
    .filter((secret): secret is string => !!secret)
    .sort((a, b) => b.length - a.length);
  if (!secrets.length) return text;
  const key = JSON.stringify(secrets);
  if (key !== patternOf) {
    pattern = new RegExp(secrets.map(anyEncoding).join('|'), 'gi');
    patternOf = key;
  }
  return text.replace(pattern, MASK);
}

function anyEncoding(secret: string): string {
  return [...secret]
    .map((char) => {
      const bytes = [...new TextEncoder().encode(char)].map((byte) => byte.toString(16).padStart(2, '0'));
      const encoded = bytes.map((byte) => `%(?:25)*${byte}`).join('');
      return `(?:${char.replace(/[^\w\s]/g, '\\$&')}|${encoded})`;
    })
    .join('');
}

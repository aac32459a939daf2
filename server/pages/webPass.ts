import { timingSafeEqual } from 'node:crypto';
import { seal } from '../seal.ts';
import type { Settings } from '../settings.ts';

/** Seconds that a parent may take to write. */
export const PASS_LASTS = 30 * 60;

/** Says who fills in a form, and is good for nothing else: unlike the login, it may stand in a page. */
export function makeWebPass(settings: Settings, childId: string, now: number): string {
  const text = `${childId}.${now + PASS_LASTS * 1000}`;
  return `${text}.${sealPass(settings, text)}`;
}

/** The child whom a pass names; nothing for a forged or old one. */
export function childOfWebPass(settings: Settings, pass: string, now: number): string | undefined {
  const [childId = '', until = '', given = ''] = pass.split('.');
  const right = Buffer.from(sealPass(settings, `${childId}.${until}`));
  const sealed = Buffer.from(given);
  if (sealed.length !== right.length || !timingSafeEqual(sealed, right)) return undefined;
  return Number(until) > now ? childId : undefined;
}

const sealPass = (settings: Settings, text: string) => seal(settings, `web pass ${text}`);

import { createHmac } from 'node:crypto';
import type { Settings } from './settings.ts';

/** A text that only this server can make from the given one, and from which nobody gets it back. */
export const seal = ({ serverSecret }: Settings, text: string) =>
  createHmac('sha256', serverSecret).update(text).digest('base64url');

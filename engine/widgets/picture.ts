import type { SpriteFrame } from '../assets/index.ts';
import { findPicture, type PicturePath } from '../assets/pictures.ts';

/** A picture, itself or by its path; a path that leads nowhere is told and shows nothing. */
export type Picture = SpriteFrame | PicturePath | null;

export function frameOf(picture: Picture): SpriteFrame | null {
  if (typeof picture !== 'string') return picture;
  const frame = findPicture(picture);
  if (!frame) console.error(`no picture at "${picture}"`);
  return frame ?? null;
}

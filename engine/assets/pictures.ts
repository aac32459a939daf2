import type { SpriteFrame } from './SpriteFrame.ts';

export function findPicture(_path: string): SpriteFrame | null {
  return null;
}

import { type ImageAsset, SpriteFrame, Texture2D } from '../assets/index.ts';
import type { PicturePath } from '../assets/pictures.ts';
import { easing } from '../core/easing.ts';
import { FigureData } from './FigureData.ts';
import { type Animation, figure, type Look, loop, once, type Part } from './format.ts';
import { type Channels, type Key, keys, type Motion, swap } from './motions.ts';
import { Rig } from './Rig.ts';

/** A figure as a file, for what is sent by a server: as in code, but everything moves by keys. */
interface FigureFile {
  parts: Record<string, Part>;
  skins?: Record<string, Record<string, Look>>;
  animations: Record<string, FileAnimation>;
}

interface FileAnimation {
  seconds: number;
  loop?: boolean;
  moves: Record<string, Channels & { picture?: [at: number, picture: PicturePath | ''][] }>;
  events?: Record<string, number | number[]>;
}

/**
 * Makes a figure of three files: its plan as JSON, a list of its pictures (lines "name: left, top, width, height"
 * in pixels) and the page that they lie on. Null, with one console line, where they don't make one.
 */
export function readFigure(name: string, plan: string, atlas: string, page: ImageAsset): FigureData | null {
  try {
    const { parts, skins, animations } = JSON.parse(plan) as FigureFile;
    const read = figure({
      parts,
      ...(skins && { skins }),
      animations: Object.fromEntries(
        Object.entries(animations).map(([key, value]) => [key, animation(value)]),
      ),
    });
    const frames = readAtlas(atlas, page);
    const rig = new Rig(read);
    for (const one of Object.values(read.animations)) rig.pose([{ animation: one, time: 0 }]);
    return new FigureData(name, read, (path) => frames.get(path));
  } catch (error) {
    console.error(`no figure at "${name}"`, error);
    return null;
  }
}

function animation({ seconds, loop: repeats, moves, events }: FileAnimation): Animation {
  if (!(seconds > 0)) throw new TypeError('an animation has no length');
  const motions = Object.entries(moves).map(([part, { picture, relative, ...channels }]) => {
    const list: Motion[] = [keys({ ...checked(channels), relative: !!relative })];
    if (picture) list.push(swap(...picture));
    return [part, list] as const;
  });
  return (repeats ? loop : once)(seconds, Object.fromEntries(motions), events);
}

/** What comes from outside must not fail in the middle of a frame. */
function checked(channels: Omit<Channels, 'relative'>): Channels {
  for (const list of Object.values(channels) as (readonly Key[])[])
    for (const [at, value, ease = 'linear'] of list)
      if (!Number.isFinite(at) || !Number.isFinite(value) || !Object.hasOwn(easing, ease))
        throw new TypeError(`no key: ${at}, ${value}, ${ease}`);
  return channels;
}

function readAtlas(atlas: string, page: ImageAsset): Map<string, SpriteFrame> {
  const texture = new Texture2D(page.name);
  texture.image = page;
  const frames = new Map<string, SpriteFrame>();
  for (const [, name = '', ...numbers] of atlas.matchAll(/^(.+?): *(\d+), *(\d+), *(\d+), *(\d+)\s*$/gm)) {
    const [x, y, width, height] = numbers.map(Number) as [number, number, number, number];
    const trim = { x: 0, y: 0, width, height };
    const frame = new SpriteFrame(name, {
      width,
      height,
      pixels: { x, y, width, height },
      trim,
      slice: null,
      bleed: null,
    });
    frame.texture = texture;
    frames.set(name, frame);
  }
  return frames;
}

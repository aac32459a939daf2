import { registerAacEncoder } from '@mediabunny/aac-encoder';
import { AudioBufferSource, BufferTarget, CanvasSource, Mp4OutputFormat, Output } from 'mediabunny';
import { assets, build, director, frame } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { display } from '#engine/display';
import { openPage } from '#engine/page';
import { defineResources } from '../../assets/resources/index.ts';
import { COVER } from './cover.tsx';
import { type Cue, type Film, Stage } from './Stage.tsx';
import { record } from './sounds.ts';

const films = import.meta.glob<{ default: Film }>('../*.tsx');

/** Frames a second. */
const RATE = 25;
/** A second key frame would take the bits that sharpen all others. */
const VIDEO = {
  codec: 'avc',
  fullCodecString: 'avc1.64001f',
  bitrate: 230_000,
  keyFrameInterval: 600,
} as const;
const SOUND = { codec: 'aac', bitrate: 48_000 } as const;
/** On a cover, the bean is in the middle of what it does: so many frames after it began. */
const POSE = 10;

export interface Shot {
  seconds: number;
  cues: Cue[];
  video: number[];
}

async function open(): Promise<HTMLCanvasElement> {
  defineResources();
  const canvas = document.querySelector('canvas')!;
  await openPage(canvas, { runs: false });
  // On the page, each picture would be drawn twice.
  canvas.remove();
  await fonts.loadAll();
  // Everything is kept ready, for in a film no picture may come late.
  const kept = await Promise.all([
    assets.loadDir('Texture', 'spriteFrame'),
    assets.loadDir('Figures', 'figure'),
  ]);
  for (const asset of kept.flat()) asset.addRef();
  return canvas;
}

registerAacEncoder();
const opened = open();

async function find(name: string): Promise<Film> {
  const film = films[`../${name}.tsx`];
  if (!film) throw new Error(`no film "${name}"`);
  return (await film()).default;
}

/** Whatever waited for the last frame goes on. */
function settle(): Promise<void> {
  const { port1, port2 } = new MessageChannel();
  return new Promise((resolve) => {
    port1.onmessage = () => resolve();
    port2.postMessage(0);
  });
}

/** Plays the film frame by frame, as fast as `show` takes them. */
async function play(film: Film, show?: (nth: number, stage: Stage) => unknown): Promise<Stage> {
  const stage = Stage.open();
  let isOver = false;
  const story = film.play(stage).finally(() => {
    isOver = true;
  });
  for (let nth = 0; !isOver; nth++) {
    frame.advance(1 / RATE);
    await settle();
    await show?.(nth, stage);
  }
  await story;
  return stage;
}

/** What lies around the middle, with round corners. */
function cut(canvas: HTMLCanvasElement, { width, height, radius }: typeof COVER): string {
  const picture = Object.assign(document.createElement('canvas'), { width, height });
  const pen = picture.getContext('2d')!;
  pen.roundRect(0, 0, width, height, radius);
  pen.clip();
  pen.drawImage(canvas, (width - canvas.width) / 2, (height - canvas.height) / 2);
  return picture.toDataURL('image/png');
}

const studio = {
  opened: opened.then(() => {}),

  /** Stills from the beginning to the end on one sheet, as a data address. */
  async strip(name: string, count: number, columns: number, width: number): Promise<string> {
    const canvas = await opened;
    const film = await find(name);
    const { time } = await play(film);
    const height = (width * canvas.height) / canvas.width;
    const sheet = document.createElement('canvas');
    sheet.width = columns * (width + 6);
    sheet.height = Math.ceil(count / columns) * (height + 6);
    const pen = sheet.getContext('2d')!;
    pen.imageSmoothingQuality = 'high';
    pen.font = 'bold 15px sans-serif';
    const last = Math.floor(time * RATE) - 2;
    const moments = Array.from({ length: count }, (_, i) => Math.round(((i + 0.5) * last) / count));
    await play(film, (nth) => {
      const i = moments.indexOf(nth);
      if (i < 0) return;
      display.render!();
      const [x, y] = [(i % columns) * (width + 6), Math.floor(i / columns) * (height + 6)];
      pen.drawImage(canvas, x, y, width, height);
      pen.fillText(`${(nth / RATE).toFixed(1)} s`, x + 8, y + 18);
    });
    return sheet.toDataURL('image/png');
  },

  /** The film's picture in the list, as a data address. */
  async cover(name: string): Promise<string> {
    const canvas = await opened;
    const { cover } = await find(name);
    director.launch('Cover', [build(cover)]);
    for (let nth = 0; nth < POSE; nth++) frame.advance(1 / RATE);
    await settle();
    display.render!();
    return cut(canvas, COVER);
  },

  async shoot(name: string): Promise<Shot> {
    const canvas = await opened;
    const film = await find(name);
    const target = new BufferTarget();
    const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target });
    const video = new CanvasSource(canvas, VIDEO);
    const sound = new AudioBufferSource(SOUND);
    output.addVideoTrack(video, { frameRate: RATE });
    output.addAudioTrack(sound);
    await output.start();
    const stage = await play(film, (nth) => {
      display.render!();
      return video.add(nth / RATE, 1 / RATE);
    });
    await sound.add(await record(stage.begin, stage.time));
    await output.finalize();
    const { time: seconds, cues } = stage;
    return { seconds, cues, video: [...new Uint8Array(target.buffer!)] };
  },
};

/** What the script that renders may ask of the page. */
export type Studio = typeof studio;
Object.assign(window, { studio });

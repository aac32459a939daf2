import { faces, fullWidth, widths } from 'virtual:fonts';
import { Emitter } from '../core/Emitter.ts';
import { persistently } from './persistently.ts';
import { receivePackaged } from './receive.ts';

export interface FontFile {
  family: string;
  url: string;
  /** Needed before the first label is shown. */
  first: boolean;
  /** Code points for which the browser loads it by itself, once a text has one. */
  range?: string;
}

/** For characters that the game's own fonts lack, such as those of a child's name. */
const SYSTEM_FONTS = ['"PingFang SC"', '"Microsoft YaHei"', '"Noto Sans SC"', 'sans-serif'];

const FAMILIES = [...new Set(faces.map((face) => `"${face.family}"`)), ...SYSTEM_FONTS].join(', ');

const notices = new Emitter();
/** How often characters arrived. */
let arrivals = 0;

function tellArrival(): void {
  arrivals++;
  notices.emit('change');
}

function load(wanted: FontFile[]): Promise<void> {
  const bring = async ({ family, url }: FontFile) => {
    const file = await receivePackaged(url);
    // One face serves every weight, or the browser would thicken it where a label asks for bold.
    const face = new FontFace(family, await file.arrayBuffer(), { weight: '100 900' });
    document.fonts.add(await face.load());
    return true;
  };
  const comeLater = async (font: FontFile) => {
    await persistently(() => bring(font));
    tellArrival();
  };
  const requests = wanted.map((font) => bring(font).catch(() => void comeLater(font)));
  return Promise.all(requests).then(tellArrival);
}

/** Characters that nobody wrote when the game was built come when a text needs them. */
function offerRest(): void {
  for (const { family, url, range } of faces)
    if (range)
      document.fonts.add(
        new FontFace(family, `url(${JSON.stringify(url)})`, { weight: '100 900', unicodeRange: range }),
      );
  document.fonts.addEventListener('loadingdone', tellArrival);
}

const hasFonts = typeof document !== 'undefined' && 'fonts' in document;
let first: Promise<void> | undefined;
let all: Promise<void> | undefined;

export const fonts = {
  /**
   * The one family list for all texts: digits, letters and signs come from the first, Chinese from the next. Its last
   * name changes with every arrival, since PixiJS remembers how wide a text was in the same fonts.
   */
  get family(): string {
    return `${FAMILIES}, arrival-${arrivals}`;
  },

  /** Loads what the first screen writes with. Until a missing font comes, the system's takes its place. */
  loadFirst(): Promise<void> {
    first ??= hasFonts ? load(faces.filter((face) => face.first)) : Promise.resolve();
    return first;
  },

  /** Loads the rest of the characters too. */
  loadAll(): Promise<void> {
    all ??= fonts.loadFirst().then(async () => {
      if (!hasFonts) return;
      await load(faces.filter((face) => !face.first && !face.range));
      offerRest();
    });
    return all;
  },

  /** Calls `fn` when characters arrived that a label may have shown in another font. */
  onChange(fn: () => void): () => void {
    notices.on('change', fn);
    return () => notices.off('change', fn);
  },

  /** Width of one line in the game's fonts, as the browser sets it; needs no browser. */
  widthOf(line: string, size: number): number {
    let sum = 0;
    for (const character of line) sum += widths[character] ?? fullWidth;
    return (sum * size) / 1000;
  },
};

/** Names of all packed pictures; the picture build adds them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
interface PictureNames {}

declare module 'virtual:pictures' {
  export const pages: import('./pictures.ts').AtlasPage[];
  export const pictures: Record<string, import('./pictures.ts').PackedPicture>;
}

declare module 'virtual:fonts' {
  export const faces: import('./fonts.ts').FontFile[];
  /** In thousandths of the font size, of each character that isn't listed. */
  export const fullWidth: number;
  export const widths: Record<string, number>;
}

declare module 'virtual:tables' {
  export const tables: Record<string, () => Promise<{ default: unknown }>>;
}

declare module 'virtual:voice' {
  export interface Shelf {
    /** Of the sound. */
    url: string;
    /** A line for each syllable: its name, its frames, and the distances between the middles of its periods. */
    table: string;
  }
  export const shelves: readonly (() => Promise<{ default: Shelf }>)[];
}

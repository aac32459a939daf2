/** How a note sounds. Times are in seconds, levels from 0 to 1, intervals in semitones. */
export interface Instrument {
  /** Sine waves: multiple of the note's pitch, level, time until it has died away. */
  readonly waves?: readonly (readonly [multiple: number, level: number, fade: number])[];
  readonly noise?: Noise;
  /** Vowels that a voice passes through, such as "ua"; see `voice.ts`. */
  readonly vowels?: string;
  /** Sounds so many semitones away from what is written. */
  readonly transpose?: number;
  readonly attack?: number;
  /** Notes last as long as they are written and then fade in this time; without it they ring out by themselves. */
  readonly release?: number;
  /** Starts so far off its pitch and arrives there after the time. */
  readonly bend?: readonly [semitones: number, seconds: number];
  readonly vibrato?: readonly [semitones: number, hertz: number];
  readonly tremolo?: readonly [share: number, hertz: number];
}

/** Noise through a band whose middle moves from one frequency to another. */
export interface Noise {
  readonly level: number;
  readonly from: number;
  readonly to?: number;
  readonly fade: number;
  /** Narrow bands whistle (0.1), wide ones hiss (2). */
  readonly width?: number;
}

export interface Part {
  readonly play: Instrument;
  /** See `notation.ts`. */
  readonly notes: string;
  /** Steps of the notation in one beat. */
  readonly grid?: number;
  readonly level?: number;
  /** -1 left, 1 right. */
  readonly pan?: number;
  /** Seconds before the part begins. */
  readonly at?: number;
}

/** A sound as data: rendered once, then played like a recording. */
export interface Recipe {
  /** Beats a minute. */
  readonly tempo?: number;
  /** The pitch of "1", as a MIDI number. */
  readonly key?: number;
  readonly parts: readonly Part[];
  /** A tune: ends where it begins, and parts shorter than the longest start over. */
  readonly loop?: boolean;
  /** Share of a beat that its first half takes; 0.5 is straight. */
  readonly swing?: number;
  /** How much of the room is heard. */
  readonly room?: number;
  readonly level?: number;
}

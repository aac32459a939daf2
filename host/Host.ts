import type { GameCalls } from './GameCalls.ts';
import type { HostFiles } from './HostFiles.ts';
import type { HostRecords } from './HostRecords.ts';

/** What the methods and pages of the host work with. */
export interface Host extends HostRecords {
  readonly os: 'android' | 'ios';
  readonly appVersion: string;
  readonly files: HostFiles;
  readonly game: GameCalls;
  /** Tells the game whether it is in the foreground. */
  onVisible(visible: boolean): void;
  /** The same while a page lies over the game; gives what the page gives. */
  cover<T>(page: Promise<T>): Promise<T>;
}

import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { timing } from '#engine/audio/voice/melody';
import { read } from '../../assets/resources/Audio/voice/reading.ts';
import { nearest } from '../../assets/resources/Audio/voice/recordings.ts';

declare global {
  /** In the page: seconds of every recording with one channel that was begun. Only voices have one. */
  var heard: number[];
}

const RATE = 24000;
const table = readFileSync('assets/resources/Audio/voice/syllables.txt', 'utf8').trim().split('\n');
/** Seconds before the voice begins, by syllable. */
const consonants = new Map(table.map((line) => [line.split(' ')[0]!, Number(line.split(' ')[2]) / RATE]));

/** Seconds that the recorded voice takes for a sentence: hardly two take the same. */
function secondsOf(text: string): number {
  const placed = timing(read(text), (syllable) => ({
    consonant: consonants.get(nearest(syllable, consonants)!)!,
  }));
  return placed.at(-1)!.to;
}

/** Hears what the recorded voice says on a page that isn't opened yet. */
export class Listener {
  private constructor(private readonly page: Page) {}

  static async on(page: Page): Promise<Listener> {
    await page.addInitScript(() => {
      globalThis.heard = [];
      const { start } = AudioBufferSourceNode.prototype;
      AudioBufferSourceNode.prototype.start = function (...args) {
        if (this.buffer?.numberOfChannels === 1) heard.push(this.buffer.duration);
        start.apply(this, args);
      };
    });
    return new Listener(page);
  }

  /** Waits until a sentence has begun. */
  async hears(text: string): Promise<void> {
    const seconds = secondsOf(text);
    await this.page
      .waitForFunction((seconds) => heard.some((one) => Math.abs(one - seconds) < 0.0005), seconds)
      .catch(async () => {
        throw new Error(
          `"${text}" (${seconds}) wasn't heard, but ${await this.page.evaluate(() => heard.join())}`,
        );
      });
  }
}

import type { Spoken } from '#engine/audio/voice/melody';

/** The recording that serves for a syllable: its own, or one that differs only in its tone, which can be sung anew. */
export function nearest({ sound, tone }: Spoken, has: { has(name: string): boolean }): string | undefined {
  return [tone, 4, 1, 2, 3, 5].map((one) => sound + one).find((name) => has.has(name));
}

const SEMITONE: Record<string, string> = { M: '#', m: 'b' };
const CHORD = /([1-7])([Mm]?)/g;

/**
 * Numbered notation of an accompaniment: the pattern once for each chord. A chord is the step of the scale that it
 * stands on (M or m raises or lowers its third); the pattern's figures count from there, 1 the root, 3 the third,
 * 5 the fifth, 8 the octave.
 */
export function accompany(chords: string, pattern: string): string {
  return [...chords.matchAll(CHORD)]
    .map(([, root, colour]) =>
      pattern.replace(/([1-9])([',]*)/g, (_, figure: string, octaves: string) => {
        // Chords on the upper steps are taken from below, so that the voices stay close together.
        const step = Number(root) - 1 + Number(figure) - 1 - (Number(root) > 4 ? 7 : 0);
        const shift = Math.floor(step / 7);
        const third = (Number(figure) - 1) % 7 === 2 ? (SEMITONE[colour!] ?? '') : '';
        return third + (step - shift * 7 + 1) + (shift < 0 ? ',' : "'".repeat(shift)) + octaves;
      }),
    )
    .join('');
}

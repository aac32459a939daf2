/** Filled sheets as a parent might photograph them, for the stand-in camera and for tests. */
export const sampleKinds = ['right', 'wrong', 'empty', 'crossed', 'crooked', 'covered'] as const;
export type SampleKind = (typeof sampleKinds)[number];

/** Two-digit sums: their mistakes enter the wrong-question book. */
export const SAMPLE_FILE = 'G2-1-1-5.pdf';

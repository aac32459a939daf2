export { AudioSource } from './AudioSource.ts';
export { mixer } from './mixer.ts';
export { addSounds, clipSeconds, isAudible, type SoundBook } from './sounds.ts';
export { addReader, type Line } from './speech.ts';
export type { Instrument, Noise, Part, Recipe } from './synth/recipe.ts';

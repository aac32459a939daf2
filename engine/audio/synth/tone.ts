/*
 * Turns one note of an instrument into samples. The length is settled first, then the pitch is
 * worked out once per block, and waves, voice and noise are added into one buffer that follows it.
 * Shaping comes last because it multiplies whatever has been added. Whether the instrument has a
 * release decides throughout if a note holds its level or dies away by itself.
 */
import type { Instrument, Noise } from './recipe.ts';
import { vowelLevel } from './voice.ts';

/** Samples between two looks at everything that moves slowly. */
const BLOCK = 32;
const TABLE_SIZE = 4096;
const SINE = Float32Array.from({ length: TABLE_SIZE + 1 }, (_, i) =>
  Math.sin((i / TABLE_SIZE) * 2 * Math.PI),
);
/** A fade is over when 60 dB are gone, and no longer heard well before. */
const DECAY = Math.log(1000);
/**
 * Cutting at 70% of a fade leaves 1000 ** -0.7, about 0.008 of the level.
 */
const HEARD = 0.7;
const DEFAULT_ATTACK = 0.002;
/** Above this the voice has nothing left to give. */
const VOICE_TOP = 7000;

/** Struck notes die away sooner the higher they are. */
function ringing(fade: number, frequency: number): number {
  // A fade is unchanged at 262 Hz and about 0.78 as long an octave higher; the limit of 1.6 is
  // reached near 68 Hz.
  return fade * Math.min(1.6, (262 / frequency) ** 0.35);
}

/** How long a note of the given written length is heard. */
export function toneSeconds(instrument: Instrument, frequency: number, written: number): number {
  const { waves = [], noise, release } = instrument;
  if (release !== undefined) return written + release;
  const fades = waves.map(([, , fade]) => ringing(fade, frequency));
  // The written length plays no part here, which lets `render` reuse one tone for notes of
  // different lengths.
  return Math.max(0.03, ...fades, noise?.fade ?? 0) * HEARD;
}

/** One note, starting and ending in silence. */
export function renderTone(
  instrument: Instrument,
  frequency: number,
  written: number,
  rate: number,
): Float32Array {
  const seconds = toneSeconds(instrument, frequency, written);
  const out = new Float32Array(Math.ceil(seconds * rate));
  const pitches = pitchCurve(instrument, frequency, out.length, rate);
  const held = instrument.release !== undefined;
  for (const [multiple, level, fade] of instrument.waves ?? []) {
    // Waves near half the sample rate are left out, since beyond it they would fold back as false
    // lower pitches. At 32000 samples a second the limit is 14400 Hz.
    if (frequency * multiple > rate * 0.45) continue;
    // The factor for one block, chosen so that the level is down to a thousandth after the whole
    // fade.
    const decay = held ? 1 : Math.exp((-DECAY * BLOCK) / (ringing(fade, frequency) * rate));
    addWave(out, pitches, multiple, rate, (block) => level * decay ** block);
  }
  if (instrument.vowels) addVoice(out, pitches, instrument.vowels, rate);
  if (instrument.noise) addNoise(out, instrument.noise, held, rate);
  shape(out, instrument, written, rate);
  return out;
}

/** The frequency at each block, bent and shaken. */
function pitchCurve(instrument: Instrument, frequency: number, length: number, rate: number): Float32Array {
  const { bend, vibrato } = instrument;
  return Float32Array.from({ length: Math.ceil(length / BLOCK) + 1 }, (_, block) => {
    const time = (block * BLOCK) / rate;
    let off = 0;
    // The bend closes quickly at first: of 12 semitones, about 4.2 are left at half time.
    if (bend && time < bend[1]) off += bend[0] * (1 - time / bend[1]) ** 1.5;
    // Vibrato grows to its full depth over the first quarter of a second.
    if (vibrato) off += vibrato[0] * Math.min(1, time * 4) * Math.sin(time * vibrato[1] * 2 * Math.PI);
    return off ? frequency * 2 ** (off / 12) : frequency;
  });
}

function addWave(
  out: Float32Array,
  pitches: Float32Array,
  multiple: number,
  rate: number,
  levelAt: (block: number) => number,
): void {
  // Table entries per sample for each hertz: 440 Hz at 32000 samples a second moves on by 56.32
  // entries.
  const unit = (TABLE_SIZE * multiple) / rate;
  let phase = 0;
  let level = levelAt(0);
  for (let start = 0, block = 0; start < out.length; start += BLOCK, block++) {
    const end = Math.min(out.length, start + BLOCK);
    const next = levelAt(block + 1);
    // The level glides to that of the next block, as a jump at each border would be heard as a
    // buzz. `levelAt` is therefore also asked for the block after the last one.
    const slope = (next - level) / BLOCK;
    const step = pitches[block]! * unit;
    for (let i = start; i < end; i++) {
      out[i]! += SINE[phase | 0]! * level;
      level += slope;
      phase += step;
      if (phase >= TABLE_SIZE) phase -= TABLE_SIZE;
    }
    level = next;
  }
}

function addVoice(out: Float32Array, pitches: Float32Array, vowels: string, rate: number): void {
  const blocks = Math.ceil(out.length / BLOCK);
  // The lowest pitch decides how many harmonics are needed; at 400 Hz there are 17. Where the
  // pitch is higher, those that pass the top are silenced block by block.
  const lowest = pitches.reduce((low, pitch) => Math.min(low, pitch));
  for (let harmonic = 1; harmonic * lowest < VOICE_TOP; harmonic++) {
    addWave(out, pitches, harmonic, rate, (block) => {
      const pitch = (pitches[Math.min(block, blocks)] ?? lowest) * harmonic;
      return pitch > VOICE_TOP ? 0 : vowelLevel(vowels, Math.min(1, block / blocks), pitch) / harmonic ** 0.7;
    });
  }
}

/** A state-variable filter, run twice for a soft band. */
function addNoise(out: Float32Array, noise: Noise, held: boolean, rate: number): void {
  const { level, from, to = from, fade, width = 0.8 } = noise;
  const damping = Math.min(1.8, width);
  const end = held ? out.length : Math.min(out.length, fade * rate);
  const decay = held ? 1 : Math.exp(-DECAY / (fade * rate));
  let seed = 22222;
  let amount = level * 3;
  let low1 = 0;
  let band1 = 0;
  let low2 = 0;
  let band2 = 0;
  let cut = 0;
  for (let i = 0; i < end; i++) {
    if (i % BLOCK === 0) {
      // The middle moves by equal ratios: from 400 to 1600 Hz it is at 800 halfway. The cap keeps
      // the filter below about a sixth of the sample rate, where this form becomes unstable.
      const frequency = Math.min(from * (to / from) ** (i / end), rate * 0.16);
      cut = 2 * Math.sin((Math.PI * frequency) / rate);
    }
    // The seed starts the same for every note, so a recipe gives the same samples each time.
    // `Math.imul` keeps the low bits exact, which a plain product would lose.
    seed = (Math.imul(seed, 1103515245) + 12345) & 0x7fffffff;
    const white = seed / 0x3fffffff - 1;
    low1 += cut * band1;
    band1 += cut * (white - low1 - damping * band1);
    low2 += cut * band2;
    // Multiplying by the damping evens out the filter's gain at its middle, so narrow bands do not
    // come out louder there than wide ones.
    band2 += cut * (band1 * damping - low2 - damping * band2);
    out[i]! += band2 * damping * amount;
    amount *= decay;
  }
}

/** Attack, tremolo and the way back to silence. */
function shape(out: Float32Array, instrument: Instrument, written: number, rate: number): void {
  const { attack = DEFAULT_ATTACK, release, tremolo } = instrument;
  // At least one sample, so an attack of 0 does not divide by zero.
  const rise = Math.max(1, attack * rate);
  for (let i = 0; i < Math.min(rise, out.length); i++) out[i]! *= 0.5 - 0.5 * Math.cos((Math.PI * i) / rise);
  if (tremolo) {
    const [share, hertz] = tremolo;
    const turn = (hertz * 2 * Math.PI) / rate;
    for (let i = 0; i < out.length; i++) out[i]! *= 1 - share * (0.5 - 0.5 * Math.cos(i * turn));
  }
  // A held note fades from its written end: 0.5 s with a release of 0.05 s at 32000 falls from
  // sample 16000 to 17600. Others fade over their last 30%.
  const fall = release === undefined ? out.length * 0.3 : Math.min(out.length, release * rate);
  const from = release === undefined ? out.length - fall : Math.min(out.length - fall, written * rate);
  for (let i = Math.floor(from); i < out.length; i++) {
    // This reaches exactly 0 at the last sample, and the curve below is flat at both ends, so the
    // fade has no corner.
    const left = (out.length - 1 - i) / fall;
    out[i]! *= left * left * (3 - 2 * left);
  }
}

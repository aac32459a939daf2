import { vi } from 'vitest';
import { frame } from '../core/frame.ts';

/** Samples between two looks at the gains. */
const BLOCK = 64;

/** A sound that was sent to the loudspeaker. Times are in seconds since it was switched on. */
export interface Played {
  buffer: FakeBuffer;
  loop: boolean;
  from: number;
  begin: number;
  end: number;
  gains: FakeParam[];
}

let now = 0;
let stands = false;
let played: Played[] = [];

/** Stands in for the browser's sound: keeps the game's time, writes down all that sounds, and adds it up. */
export class Loudspeaker {
  readonly played: readonly Played[];

  constructor() {
    now = 0;
    stands = false;
    this.played = played = [];
    vi.stubGlobal('AudioContext', FakeContext);
    vi.stubGlobal('AudioBuffer', FakeBuffer);
    vi.stubGlobal('AudioBufferSourceNode', FakeSource);
    vi.stubGlobal('GainNode', FakeGain);
    vi.stubGlobal('DynamicsCompressorNode', FakeNode);
  }

  get time(): number {
    return now;
  }

  /** Its clock stands still, though it says that it runs: phones do so after a call. */
  set stands(value: boolean) {
    stands = value;
  }

  /** The highest sample of each second, before anything limits it. */
  peaks(): number[] {
    return Array.from({ length: Math.ceil(now) }, (_, second) => this.peakOf(second));
  }

  private peakOf(second: number): number {
    const sounding = played.filter(({ begin, end }) => begin < second + 1 && end > second);
    const rate = sounding[0]?.buffer.sampleRate ?? 1;
    const sum = [new Float32Array(rate), new Float32Array(rate)];
    for (const one of sounding) add(one, second, rate, sum);
    return sum.reduce((peak, ear) => ear.reduce((most, sample) => Math.max(most, Math.abs(sample)), peak), 0);
  }
}

function add(
  { buffer, loop, from, begin, end, gains }: Played,
  second: number,
  rate: number,
  sum: Float32Array[],
) {
  const first = Math.max(0, Math.round((begin - second) * rate));
  const last = Math.min(rate, Math.round((end - second) * rate));
  for (let start = first; start < last; start += BLOCK) {
    const gain = gains.reduce((level, param) => level * param.at(second + start / rate), 1);
    for (let i = start; i < Math.min(last, start + BLOCK); i++) {
      const at = Math.round((second - begin + from) * rate) + i;
      if (!loop && at >= buffer.length) return;
      sum.forEach((ear, channel) => {
        ear[i]! += buffer.channels[channel]![at % buffer.length]! * gain;
      });
    }
  }
}

class FakeContext {
  state = 'suspended';
  destination = new FakeNode();
  get currentTime() {
    return now;
  }
  async resume() {
    this.state = 'running';
  }
  async suspend() {
    this.state = 'suspended';
  }
}

class FakeBuffer {
  /** What its samples came in. */
  source: ArrayBufferLike | null = null;
  readonly length: number;
  readonly sampleRate: number;
  readonly channels: Float32Array[];
  constructor({ numberOfChannels = 2, length, sampleRate }: AudioBufferOptions) {
    this.length = length;
    this.sampleRate = sampleRate;
    this.channels = Array.from({ length: numberOfChannels }, () => new Float32Array(length));
  }
  get duration() {
    return this.length / this.sampleRate;
  }
  copyToChannel(samples: Float32Array, channel: number, from = 0) {
    this.source ??= samples.buffer;
    this.channels[channel]!.set(samples, from);
  }
}

/** Moves towards its latest target; earlier ones are left where they had led. */
class FakeParam {
  private readonly moves: { at: number; from: number; to: number; constant: number }[];
  constructor(value: number) {
    this.moves = [{ at: 0, from: value, to: value, constant: 1 }];
  }
  setTargetAtTime(to: number, at: number, constant: number) {
    this.moves.push({ at, from: this.at(at), to, constant });
  }
  at(time: number): number {
    const { at, from, to, constant } = this.moves.findLast((move) => move.at <= time) ?? this.moves[0]!;
    return to + (from - to) * Math.exp((at - time) / constant);
  }
}

class FakeNode {
  target: FakeNode | null = null;
  connect(target: FakeNode) {
    this.target = target;
    return target;
  }
}

class FakeGain extends FakeNode {
  readonly gain: FakeParam;
  constructor(
    readonly context: FakeContext,
    { gain = 1 } = {},
  ) {
    super();
    this.gain = new FakeParam(gain);
  }
}

class FakeSource extends FakeNode {
  private run: Played | null = null;
  constructor(
    _context: FakeContext,
    private readonly options: { buffer: FakeBuffer; loop?: boolean },
  ) {
    super();
  }
  start(_when: number, from: number) {
    const { buffer, loop = false } = this.options;
    const gains: FakeParam[] = [];
    for (let node = this.target; node; node = node.target)
      if (node instanceof FakeGain) gains.push(node.gain);
    const end = loop ? Number.POSITIVE_INFINITY : now + buffer.duration - from;
    this.run = { buffer, loop, from, begin: now, end, gains };
    played.push(this.run);
  }
  stop(when = now) {
    this.run!.end = Math.min(this.run!.end, when);
  }
}

frame.addStep((dt) => {
  if (!stands) now += dt;
});

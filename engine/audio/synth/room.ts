/** Delays in seconds of the echoes that make a small warm room, for each ear. */
const ECHOES = [
  [0.0297, 0.0371, 0.0411, 0.0437],
  [0.0307, 0.0359, 0.0419, 0.0447],
] as const;
const SPREAD = [0.0051, 0.0127] as const;
const BOUNCE = 0.74;
const DAMPING = 0.45;

/** Adds the room to both channels. For a tune that repeats, the echoes of its end are heard at its start. */
export function addRoom(
  channels: readonly Float32Array[],
  amount: number,
  rate: number,
  loop: boolean,
): void {
  const length = channels[0]!.length;
  const dry = new Float32Array(length);
  for (const channel of channels) for (let i = 0; i < length; i++) dry[i]! += channel[i]! * 0.5;
  channels.forEach((channel, ear) => {
    const wet = new Float32Array(length);
    for (const delay of ECHOES[ear]!) addEcho(wet, dry, Math.round(delay * rate), loop);
    for (const delay of SPREAD) spread(wet, Math.round(delay * rate), loop);
    for (let i = 0; i < length; i++) channel[i]! += wet[i]! * amount;
  });
}

/** Where to begin so that the echoes of a repeating tune have built up by its start. */
function lead(length: number, loop: boolean, delay: number): number {
  return loop ? -Math.min(length, delay * 40) : 0;
}

function addEcho(wet: Float32Array, dry: Float32Array, delay: number, loop: boolean): void {
  const { length } = dry;
  const line = new Float32Array(delay);
  let damped = 0;
  let at = 0;
  for (let i = lead(length, loop, delay); i < length; i++) {
    const heard = line[at]!;
    damped = heard * (1 - DAMPING) + damped * DAMPING;
    line[at] = dry[i < 0 ? i + length : i]! + damped * BOUNCE;
    if (i >= 0) wet[i]! += heard;
    if (++at === delay) at = 0;
  }
}

function spread(wet: Float32Array, delay: number, loop: boolean): void {
  const { length } = wet;
  const line = new Float32Array(delay);
  const source = loop ? wet.slice() : wet;
  let at = 0;
  for (let i = lead(length, loop, delay); i < length; i++) {
    const heard = line[at]!;
    const sound = source[i < 0 ? i + length : i]!;
    line[at] = sound + heard * 0.5;
    if (i >= 0) wet[i] = heard - sound * 0.5;
    if (++at === delay) at = 0;
  }
}

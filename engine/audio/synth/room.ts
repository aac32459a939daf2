/** Delays in seconds of the echoes that make a small warm room. */
const ECHOES = [0.0297, 0.0371, 0.0411, 0.0437];
const SPREAD = [0.0051, 0.0127];
/** The room reaches one ear later than the other. */
const EARS = [0, 0.011];
const BOUNCE = 0.74;
const DAMPING = 0.45;
/** Rounds after which an echo has died away. */
const ROUNDS = 24;

/** Adds the room to both channels. For a tune that repeats, the echoes of its end are heard at its start. */
export function addRoom(
  channels: readonly Float32Array[],
  amount: number,
  rate: number,
  loop: boolean,
): void {
  const length = channels[0]!.length;
  const longest = Math.ceil(Math.max(...ECHOES) * rate);
  const lead = loop ? Math.min(length, longest * ROUNDS) : 0;
  const dry = new Float32Array(lead + length);
  for (const channel of channels) {
    for (let i = 0; i < lead; i++) dry[i]! += channel[length - lead + i]! * 0.5;
    for (let i = 0; i < length; i++) dry[lead + i]! += channel[i]! * 0.5;
  }
  const wet = new Float32Array(dry.length);
  for (const delay of ECHOES) addEcho(wet, dry, Math.round(delay * rate));
  for (const delay of SPREAD) spread(wet, Math.round(delay * rate));
  channels.forEach((channel, ear) => {
    const late = Math.round(EARS[ear]! * rate);
    for (let i = Math.max(0, late - lead); i < length; i++) channel[i]! += wet[lead + i - late]! * amount;
  });
}

function addEcho(wet: Float32Array, dry: Float32Array, delay: number): void {
  const line = new Float32Array(delay);
  let damped = 0;
  for (let i = 0, at = 0; i < dry.length; i++) {
    const heard = line[at]!;
    damped = heard * (1 - DAMPING) + damped * DAMPING;
    line[at] = dry[i]! + damped * BOUNCE;
    wet[i]! += heard;
    if (++at === delay) at = 0;
  }
}

function spread(wet: Float32Array, delay: number): void {
  const line = new Float32Array(delay);
  for (let i = 0, at = 0; i < wet.length; i++) {
    const heard = line[at]!;
    const sound = wet[i]!;
    line[at] = sound + heard * 0.5;
    wet[i] = heard - sound * 0.5;
    if (++at === delay) at = 0;
  }
}

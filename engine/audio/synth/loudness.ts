/** How much more the ear takes notice of high sounds than of low ones. */
const BRIGHTNESS = 9;

/** How loud the loudest stretch of so many samples is heard, over all channels. */
export function loudest(channels: readonly Float32Array[], window: number): number {
  const length = channels[0]!.length;
  let sum = 0;
  let most = 0;
  for (let i = 0; i < length; i++) {
    for (const channel of channels) {
      sum += energy(channel, i);
      if (i >= window) sum -= energy(channel, i - window);
    }
    if (sum > most) most = sum;
  }
  return Math.sqrt(most / channels.length / Math.min(window, length));
}

export function highestPeak(channels: readonly Float32Array[]): number {
  let peak = 0;
  for (const channel of channels)
    for (const sample of channel) if (Math.abs(sample) > peak) peak = Math.abs(sample);
  return peak;
}

function energy(channel: Float32Array, at: number): number {
  const sample = channel[at]!;
  const step = sample - (at > 0 ? channel[at - 1]! : 0);
  return sample * sample + BRIGHTNESS * step * step;
}

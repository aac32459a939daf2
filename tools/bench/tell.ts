/** One line a measure, with the bound that it has to keep; a missed one makes the run fail. */
export function tell(what: string, value: string, bound: string, kept: boolean): void {
  if (!kept) process.exitCode = 1;
  console.log(`${kept ? 'ok    ' : 'MISSED'} ${what}: ${value} (${bound})`);
}

/** Middle of the measured times, so that a stray pause of the machine does not count. */
export function median(times: number[]): number {
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
}

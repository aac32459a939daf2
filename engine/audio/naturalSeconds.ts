const SECONDS_A_CHARACTER = 0.24;
const SECONDS_A_PAUSE = 0.3;

/** What a text takes when it is said to children. */
export function naturalSeconds(text: string): number {
  const pauses = text.match(/[，。！？；：、,.!?~…]/g)?.length ?? 0;
  const characters = text.match(/[\p{L}\p{N}]/gu)?.length ?? 0;
  return 0.3 + characters * SECONDS_A_CHARACTER + pauses * SECONDS_A_PAUSE;
}

/** Does the same with each of a list, some at once. A failure ends it. */
export async function inTurns<T>(
  list: readonly T[],
  atOnce: number,
  act: (one: T) => Promise<void>,
): Promise<void> {
  const waiting = [...list];
  const next = async () => {
    for (let one = waiting.shift(); one !== undefined; one = waiting.shift()) await act(one);
  };
  await Promise.all(Array.from({ length: atOnce }, next)).finally(() => {
    waiting.length = 0;
  });
}

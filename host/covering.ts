/** Gives what sends the game to the background for as long as any page lies over it. */
export function covering(onVisible: (visible: boolean) => void) {
  let open = 0;
  return async <T>(page: Promise<T>): Promise<T> => {
    if (open++ === 0) onVisible(false);
    try {
      return await page;
    } finally {
      if (--open === 0) onVisible(true);
    }
  };
}

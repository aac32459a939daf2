const CLOSING = /[，。、！？；：）”]/;

/**
 * Cuts a text into rows between any two characters, but never through a number that fits a row. What closes a phrase
 * never begins a row: it may stand out a little.
 */
export function wrapText(text: string, room: number, widthOf: (character: string) => number): string[] {
  const rows = [''];
  let left = room;
  for (const character of text) {
    const width = widthOf(character);
    if (width > left && !CLOSING.test(character)) {
      const full = rows.at(-1)!;
      const begun = /[\d.]/.test(character) ? (/(?<=[^\d.])[\d.]+$/.exec(full)?.[0] ?? '') : '';
      rows[rows.length - 1] = full.slice(0, full.length - begun.length);
      rows.push(begun);
      left = room - [...begun].reduce((sum, digit) => sum + widthOf(digit), 0);
    }
    rows[rows.length - 1] += character;
    left -= width;
  }
  return rows;
}

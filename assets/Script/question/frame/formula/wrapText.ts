const CLOSING = /[，。、！？；：）”]/;
/** What a row has begun behind the last sign. */
const BEGUN_PHRASE = /[，。！？；]([^，。！？；]+)$/;
const BEGUN_NUMBER = /[^\d.]([\d.]+)$/;
/** A row with less looks forgotten. */
const FEWEST = 3;
const LAST_PIECE = /(\d[\d.]*|[^\d.][，。、！？；：）”]*)$/;

/**
 * Cuts a text into rows between any two characters, but never through a number that fits a row. What closes a phrase
 * never begins a row: it may stand out a little. The last row rather begins with its phrase, and is more than a number by itself.
 */
export function wrapText(text: string, room: number, widthOf: (character: string) => number): string[] {
  const rows = cut(text, room, widthOf);
  while (rows.length > 1 && rows.at(-1)!.length < FEWEST) {
    const [last, before] = [rows.pop()!, rows.pop()!];
    const piece = LAST_PIECE.exec(before)?.[0] ?? before;
    if (piece === before) return [...rows, before, last];
    rows.push(before.slice(0, -piece.length), piece + last);
  }
  return rows;
}

function cut(text: string, room: number, widthOf: (character: string) => number): string[] {
  const lengthOf = (part: string) => [...part].reduce((sum, character) => sum + widthOf(character), 0);
  const rows: string[] = [];
  let row = '';
  let left = room;
  let rest = text;
  for (const character of text) {
    const width = widthOf(character);
    if (width > left && !CLOSING.test(character)) {
      const phrase = BEGUN_PHRASE.exec(row)?.[1] ?? '';
      if (phrase && lengthOf(phrase + rest) <= room)
        return [...rows, row.slice(0, -phrase.length), phrase + rest];
      const begun = /[\d.]/.test(character) ? (BEGUN_NUMBER.exec(row)?.[1] ?? '') : '';
      rows.push(row.slice(0, row.length - begun.length));
      row = begun;
      left = room - lengthOf(begun);
    }
    row += character;
    left -= width;
    rest = rest.slice(character.length);
  }
  return [...rows, row];
}

/** How a part of a rich text looks, where it differs from the rest. */
export interface Look {
  readonly color?: string;
  readonly size?: number;
  readonly bold?: boolean;
  readonly outline?: { readonly color: string; readonly width: number };
}

export interface Run {
  readonly text: string;
  readonly look: Look;
}

const TAG = /<(\/?)(color|size|outline|b|br)(?:=([^<>]*))?\s*\/?>/;
const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };
const PLAIN = Object.fromEntries(Object.entries(SIGNS).map(([sign, name]) => [name, sign]));

/** Makes any text, such as a child's name, safe to put into a rich text. */
export function escapeRichText(text: string): string {
  return text.replace(/[&<>]/g, (sign) => SIGNS[sign]!);
}

function lookOf(tag: string, value: string): Look {
  if (tag === 'b') return { bold: true };
  if (tag === 'color') return { color: value };
  if (tag === 'size') return { size: Number(value) };
  const [color = '#ffffff', width = '4'] = value.split(',');
  return { outline: { color, width: Number(width) } };
}

/**
 * Reads `<color=#ff7700>…</color>`, `<size=40>`, `<b>`, `<outline=#ffffff,4>` and `<br/>`; tags may lie in one
 * another. What is no tag is text.
 */
export function parseMarkup(markup: string): Run[] {
  const runs: Run[] = [];
  const open: { tag: string; look: Look }[] = [{ tag: '', look: {} }];
  const add = (text: string) => {
    const plain = text.replace(/&(amp|lt|gt);/g, (name) => PLAIN[name]!);
    if (plain) runs.push({ text: plain, look: open.at(-1)!.look });
  };
  let rest = markup;
  for (let match = TAG.exec(rest); match; match = TAG.exec(rest)) {
    add(rest.slice(0, match.index));
    rest = rest.slice(match.index + match[0].length);
    const [, closing, tag = '', value = ''] = match;
    if (tag === 'br') add('\n');
    else if (!closing) open.push({ tag, look: { ...open.at(-1)!.look, ...lookOf(tag, value) } });
    else if (open.length > 1) open.pop();
  }
  add(rest);
  return runs;
}

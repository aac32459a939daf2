/** Advance widths of a TrueType font's characters, in thousandths of the font size. */
export function readAdvances(font: Buffer): Map<number, number> {
  const tables = new Map<string, number>();
  for (let i = 0; i < font.readUInt16BE(4); i++) {
    const entry = 12 + i * 16;
    tables.set(font.toString('latin1', entry, entry + 4), font.readUInt32BE(entry + 8));
  }
  const unitsPerEm = font.readUInt16BE(tables.get('head')! + 18);
  const lastAdvance = font.readUInt16BE(tables.get('hhea')! + 34) - 1;
  const advance = (glyph: number) =>
    Math.round(
      (font.readUInt16BE(tables.get('hmtx')! + Math.min(glyph, lastAdvance) * 4) * 1000) / unitsPerEm,
    );
  return new Map([...readGlyphs(font, tables.get('cmap')!)].map(([code, glyph]) => [code, advance(glyph)]));
}

/** Glyph numbers by character code, from the font's segment tables (formats 4 and 12). */
function readGlyphs(font: Buffer, cmap: number): Map<number, number> {
  const glyphs = new Map<number, number>();
  for (let i = 0; i < font.readUInt16BE(cmap + 2); i++) {
    const table = cmap + font.readUInt32BE(cmap + 8 + i * 8);
    const format = font.readUInt16BE(table);
    if (format === 4) readShortSegments(font, table, glyphs);
    if (format === 12) readLongSegments(font, table, glyphs);
  }
  return glyphs;
}

function readShortSegments(font: Buffer, table: number, glyphs: Map<number, number>): void {
  const size = font.readUInt16BE(table + 6);
  for (let i = 0; i < size; i += 2) {
    const end = font.readUInt16BE(table + 14 + i);
    const start = font.readUInt16BE(table + 16 + size + i);
    const delta = font.readUInt16BE(table + 16 + size * 2 + i);
    const rangeAt = table + 16 + size * 3 + i;
    const range = font.readUInt16BE(rangeAt);
    for (let code = start; code <= end && code < 0xffff; code++) {
      const glyph = range ? font.readUInt16BE(rangeAt + range + (code - start) * 2) : code;
      if (glyph) glyphs.set(code, (glyph + delta) & 0xffff);
    }
  }
}

function readLongSegments(font: Buffer, table: number, glyphs: Map<number, number>): void {
  for (let i = 0; i < font.readUInt32BE(table + 12); i++) {
    const [start, end, glyph] = [0, 4, 8].map((at) => font.readUInt32BE(table + 16 + i * 12 + at)) as [
      number,
      number,
      number,
    ];
    for (let code = start; code <= end; code++) glyphs.set(code, glyph + code - start);
  }
}

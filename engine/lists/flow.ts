export interface Size {
  width: number;
  height: number;
}

export interface Flow {
  spacingX: number;
  spacingY: number;
  /** Lines run down and follow each other sideways. */
  byColumns: boolean;
  /** Things in a line; 0 for as many as `length` holds. */
  perLine: number;
  length: number;
}

export interface Flowed extends Size {
  /** Of each thing its distance from the corner where the flow starts, to the near edges. */
  places: { x: number; y: number }[];
}

/** Places things in lines, one after another; a line is as thick as its thickest, and the others stand in its middle. */
export function flow(things: readonly Size[], { byColumns, perLine, length, ...spacing }: Flow): Flowed {
  const along = byColumns ? 'height' : 'width';
  const across = byColumns ? 'width' : 'height';
  const gap = byColumns ? spacing.spacingY : spacing.spacingX;
  const lineGap = byColumns ? spacing.spacingX : spacing.spacingY;
  const places: { along: number; across: number }[] = [];
  let longest = 0;
  let start = 0;
  let thickness = 0;
  while (places.length < things.length) {
    const first = places.length;
    let end = first;
    let used = 0;
    while (end < things.length) {
      const next = used + (end > first ? gap : 0) + things[end]![along];
      if (end > first && (perLine ? end - first >= perLine : next > length + 0.01)) break;
      used = next;
      end++;
    }
    const line = things.slice(first, end);
    const thick = Math.max(...line.map((thing) => thing[across]));
    let at = 0;
    for (const thing of line) {
      places.push({ along: at, across: start + (thick - thing[across]) / 2 });
      at += thing[along] + gap;
    }
    longest = Math.max(longest, used);
    thickness = start + thick;
    start = thickness + lineGap;
  }
  return {
    places: places.map((at) => (byColumns ? { x: at.across, y: at.along } : { x: at.along, y: at.across })),
    width: byColumns ? thickness : longest,
    height: byColumns ? longest : thickness,
  };
}

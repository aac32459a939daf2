import { svg } from '../shapes.ts';

type Puff = [x: number, y: number, r: number];

/** A great cloud that fills half the screen's width; soft enough for one pixel a design unit. */
function bank(width: number, height: number, puffs: Puff[]): string {
  const circles = (dy: number, shrink = 0) =>
    puffs.map(([x, y, r]) => `<circle cx="${x}" cy="${y + dy}" r="${r - shrink}"/>`).join('');
  return svg(
    width,
    height,
    `<defs><linearGradient id="puff" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${height}"><stop offset=".2" stop-color="#fff"/><stop offset="1" stop-color="#D9EFFC"/></linearGradient></defs>
     <g fill="#A9D6EF" opacity=".55">${circles(9)}</g><g fill="#C4E4F6">${circles(3)}</g><g fill="url(#puff)">${circles(0, 2)}</g>`,
    { scale: 1 },
  );
}

export default {
  'bank-1': bank(620, 340, [
    [90, 210, 84],
    [200, 150, 124],
    [350, 140, 132],
    [480, 180, 110],
    [550, 240, 66],
    [300, 230, 100],
    [420, 250, 84],
    [170, 240, 90],
  ]),
  'bank-2': bank(560, 300, [
    [80, 190, 74],
    [180, 170, 100],
    [310, 128, 120],
    [430, 170, 98],
    [496, 210, 60],
    [250, 210, 84],
    [370, 220, 74],
  ]),
  sheet: svg(16, 16, '<rect width="16" height="16" fill="#F1FAFF"/>', { scale: 0.5 }),
};

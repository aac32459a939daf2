import { dice } from '../land.ts';
import { svg } from '../shapes.ts';

const roll = dice(5);
const stars = Array.from({ length: 46 }, () => {
  const [x, y, r] = [roll() * 768, roll() ** 1.4 * 520, 1.4 + roll() * 3];
  return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${r.toFixed(1)}" fill="#fff" fill-opacity="${((0.9 - y / 700) * (0.5 + roll() * 0.5)).toFixed(2)}"/>`;
});

export default {
  /** From morning on the farm up to the night of the stars. */
  bg_grade_gate: svg(
    768,
    1663,
    `<defs><linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#2F2C7A"/><stop offset=".17" stop-color="#6C58BE"/><stop offset=".34" stop-color="#F0A9B8"/><stop offset=".47" stop-color="#FFE0C4"/><stop offset=".62" stop-color="#A6E4F8"/><stop offset=".82" stop-color="#74CDF4"/><stop offset="1" stop-color="#B9EBD0"/></linearGradient></defs><rect width="768" height="1663" fill="url(#air)"/>`,
    { scale: 0.25 },
  ),
  stars: svg(768, 560, stars.join(''), { scale: 1 }),
  dot: svg(
    40,
    34,
    '<ellipse cx="20" cy="20" rx="17" ry="12" fill="#7FA8C8" fill-opacity=".35"/><ellipse cx="20" cy="15" rx="17" ry="12" fill="#fff"/>',
  ),
};

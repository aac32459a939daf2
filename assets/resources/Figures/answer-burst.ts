import { figure, keys, type Motion, once, type Part } from '#engine/figures/art';

const COUNT = 14;
const PICTURES = [
  'Texture/ui/star',
  'Texture/art/confetti-a',
  'Texture/art/confetti-b',
  'Texture/art/confetti-c',
] as const;

/** Flies out to its side and falls. */
function flight(i: number): Motion {
  const turn = (2 * Math.PI * (i + 0.3)) / COUNT;
  const far = 150 + 46 * ((i * 5) % 3);
  return keys({
    x: [
      [0, 0.25 * far * Math.cos(turn)],
      [0.95, 1.25 * far * Math.cos(turn), 'cubicOut'],
    ],
    y: [
      [0, 20 * Math.sin(turn)],
      [0.42, 60 + 0.8 * far * Math.sin(turn), 'cubicOut'],
      [1, -70 + 0.8 * far * Math.sin(turn), 'quadIn'],
    ],
    angle: [
      [0, 0],
      [1, (i % 2 ? 1 : -1) * (200 + 40 * i), 'linear'],
    ],
    scale: [
      [0, 0],
      [0.14, 1, 'sineOut'],
    ],
    opacity: [
      [0.7, 1],
      [1, 0],
    ],
  });
}

const names = Array.from({ length: COUNT }, (_, i) => `bit${i + 1}`);

/** Stars and confetti around a right answer. */
export default figure({
  parts: Object.fromEntries(
    names.map((name, i): [string, Part<string>] => [
      name,
      { picture: PICTURES[i % PICTURES.length]!, scale: i % 4 ? 0.9 : 0.56 },
    ]),
  ),
  awaited: { play: [] },
  animations: { play: once(1, Object.fromEntries(names.map((name, i) => [name, flight(i)]))) },
});

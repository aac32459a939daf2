import { fade, svg } from '../Texture/shapes.ts';

const GROUNDS = [
  ['#D9F3FF', '#8FCDF3'],
  ['#E6FBC8', '#A8DD7A'],
  ['#FFF3C4', '#FFCF6B'],
  ['#FFE3E6', '#FFA9B4'],
  ['#EDE4FF', '#BFA6F2'],
] as const;

const ANIMALS = [
  ...['fox', 'rabbit-face', 'panda', 'tiger-face', 'frog', 'cat-face', 'bear', 'pig-face', 'koala', 'lion'],
  ...[
    'dog-face',
    'monkey-face',
    'cow-face',
    'mouse-face',
    'hamster',
    'unicorn',
    'wolf',
    'penguin',
    'polar-bear',
  ],
];

/** The opponents of the king battle look out of round windows. */
export default Object.fromEntries(
  ANIMALS.map((animal, i) => [
    `AI_${i + 1}`,
    svg(
      160,
      164,
      `<defs>${fade('ground', ...GROUNDS[i % GROUNDS.length]!)}</defs><circle cx="80" cy="84" r="79" fill="#C9A876"/><circle cx="80" cy="80" r="79" fill="#fff"/><circle cx="80" cy="80" r="69" fill="url(#ground)"/><emoji name="${animal}" x="26" y="28" size="108"/>`,
    ),
  ]),
);

import badges from '../achievementBadge/ranks.svg.ts';

/** The big ranks of the king battle, by name. */
export default {
  Bronze: badges['1-1'],
  Silver: badges['1-2'],
  Gold: badges['1-3'],
  Platinum: badges['1-4'],
  Diamond: badges['1-5'],
  StarShine: badges['1-6'],
  King: badges['1-7'],
};

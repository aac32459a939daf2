import type { Coat } from '../creature.ts';

/** The five little monsters in the order in which they come. */
export const COATS = {
  blue: ['#D6EEFF', '#74B8F4', '#3B78D0', '#2A5AA8'],
  green: ['#D3FBE9', '#62D4B2', '#1E9B84', '#14786A'],
  pink: ['#FFE6F4', '#FFA3D2', '#DC62A8', '#B54588'],
  red: ['#FFD8C8', '#FB8468', '#D24632', '#A93424'],
  yellow: ['#FFF7C4', '#FFD352', '#EF9D22', '#C97C10'],
} satisfies Record<string, Coat>;

export type Colour = keyof typeof COATS;

import { chick, cow, pig, standing } from '../animal.ts';

/** On the boards that ask for them. */
export default { chick: standing(chick), pig: standing(pig), cow: standing(cow) };

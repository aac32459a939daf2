import { Grade } from '#script/data/grades';
import { homeMap } from '../map.tsx';

/** The child has passed a challenge. */
export default homeMap(Grade.PrimarySchool1, 9, 2, 3);

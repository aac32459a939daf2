import { Grade } from '#script/data/grades';
import { homeMap } from '../map.tsx';

/** The child has just passed a challenge. */
export default homeMap(Grade.PrimarySchool1, 7, 0, 3);

import { Grade } from '#script/data/grades';
import { homeMap } from '../map.tsx';

/** The child has just passed the last challenge before a treasure box. */
export default homeMap(Grade.PrimarySchool1, 5, 2, 3);

import { Grade } from '#script/data/grades';
import { homeMap } from '../map.tsx';

export default homeMap(Grade.PrimarySchool1, 9);

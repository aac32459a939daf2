import { LevelType } from '#script/data/levels';
import { battleResult } from '../battleResult.tsx';

export default battleResult(2, 0, LevelType.Practice);

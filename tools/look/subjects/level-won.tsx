import { LevelType } from '#script/data/levels';
import { battleResult } from '../battleResult.tsx';

export default battleResult(5, 3, LevelType.Practice);

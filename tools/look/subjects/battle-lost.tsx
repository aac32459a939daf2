import { battleResult } from '../battleResult.tsx';

export default battleResult(3, 0);

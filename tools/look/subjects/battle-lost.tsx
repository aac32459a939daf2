import { battleResult } from '../battleResult.tsx';

export default battleResult(6, 0);

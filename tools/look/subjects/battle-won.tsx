import { battleResult } from '../battleResult.tsx';

export default battleResult(10, 3);

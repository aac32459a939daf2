import { battleResult } from '../battleResult.tsx';

export default battleResult(5, 3);

import { sheep } from '../animal.ts';

export default sheep;

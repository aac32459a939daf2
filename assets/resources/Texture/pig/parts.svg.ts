import { pig } from '../animal.ts';

export default pig;

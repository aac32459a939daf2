import { chick } from '../animal.ts';

export default chick;

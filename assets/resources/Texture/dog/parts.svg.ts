import { dog } from '../animal.ts';

export default dog;

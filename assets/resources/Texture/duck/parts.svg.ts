import { duck } from '../animal.ts';

export default duck;

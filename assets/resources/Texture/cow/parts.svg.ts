import { cow } from '../animal.ts';

export default cow;

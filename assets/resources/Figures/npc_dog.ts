import { animal } from './parts/herdAnimal.ts';

export default animal('dog');

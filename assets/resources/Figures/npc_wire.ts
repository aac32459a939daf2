import { circuit } from './parts/circuit.ts';

export default circuit(false);

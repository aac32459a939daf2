import { goal } from './parts/goal.ts';

/** The near half of the goal. */
export default goal('goal-front');

import { goal } from './parts/goal.ts';

/** The far half of the goal. */
export default goal('goal-back');

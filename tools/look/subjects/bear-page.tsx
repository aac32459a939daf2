import { missionsOf } from '../missions.tsx';

/** The second day: the bear stands behind the tree. What is all done lies below. */
export default missionsOf({ done: 3, day: 2 });

import { missionsOf } from '../missions.tsx';

/** The first visit: the bear runs into the forest. */
export default missionsOf({ done: 0, isFirst: true });

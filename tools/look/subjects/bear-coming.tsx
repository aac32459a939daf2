import { missionsOf } from '../missions.tsx';

/** The last task is done, and the bear comes out. */
export default missionsOf({ done: 6, seen: 5, day: 3, bearComes: true });

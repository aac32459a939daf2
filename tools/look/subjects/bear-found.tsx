import { missionsOf } from '../missions.tsx';

/** The bear was found and can be stroked. */
export default missionsOf({ done: 6, day: 3 });

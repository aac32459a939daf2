import { missionsOf } from '../missions.tsx';

/** The last day, with a task done just now: the bear comes closer, to the bush in front. */
export default missionsOf({ done: 4, seen: 3, day: 3 });

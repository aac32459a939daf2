import { missionsOf } from '../missions.tsx';

/** The first day, seen by a guest who has done something already. */
export default missionsOf({ done: 1, isGuest: true });

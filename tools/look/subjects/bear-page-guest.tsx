import { ActivityPage, daysOf } from '../activity.tsx';

/** The first day, seen by a guest who has done something already. */
export default (
  <ActivityPage
    done={0}
    scene="loop_3"
    days={daysOf('claim', 'open', 'locked', 'locked', 'locked', 'locked')}
  />
);

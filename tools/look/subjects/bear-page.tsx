import { ActivityPage, daysOf } from '../activity.tsx';

const [first, second, third] = daysOf('done', 'done', 'done', 'open', 'locked', 'locked');

/** The second day: the bear stands behind the tree. What is all done lies below. */
export default <ActivityPage done={3} scene="loop_4" days={[second!, third!, first!]} />;

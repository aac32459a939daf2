import { ActivityPage, daysOf } from '../activity.tsx';

const [first, second, third] = daysOf('done', 'done', 'done', 'done', 'open', 'open');

/** The last day: the bear looks out of the bush in front. */
export default <ActivityPage done={4} scene="loop_2" days={[third!, first!, second!]} />;

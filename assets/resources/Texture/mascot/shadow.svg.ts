import marks from '../ui/marks.svg.ts';

/** The shadow once more, so that the mascot need not wait for all other pieces. */
export default { shadow: marks['ground-shadow'] };

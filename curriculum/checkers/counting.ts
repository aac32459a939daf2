import { type Checker, checker, differ, must, whole, wholes } from './reading.ts';

const sum = (list: readonly number[]) => list.reduce((total, n) => total + n, 0);

function oneOf(most: number): Checker {
  return checker(({ topic, answer }) => {
    const options = wholes(topic, '|', 1, 10);
    must(options.length >= 2 && options.length <= most, `${options.length} options`);
    differ(options);
    must(options.includes(whole(answer)), 'the answer is on no card');
  });
}

const oneToTen = checker(({ topic, answer }) =>
  must(whole(topic, 1, 10) === whole(answer), 'the topic names another number'),
);

/** One count is missing, and the answer says how many pictures stand there. */
function oneMissing(most: number): Checker {
  return checker(({ topic, answer }) => {
    const groups = topic.split(',');
    must(groups.length >= 2 && groups.length <= most, `${groups.length} groups`);
    must(groups.filter((group) => group === '?').length === 1, 'not one blank');
    for (const group of groups) if (group !== '?') whole(group, 1, 10);
    whole(answer, 1, 10);
  });
}

const match = checker(({ topic, answer }) => {
  const [places = '', carriers = '', ...more] = topic.split('|');
  const fields = wholes(places, ',', 1, 10);
  const bags = wholes(carriers, ',', 1, 10);
  must(more.length === 0 && fields.length >= 2 && fields.length <= 3, 'not two or three pairs');
  differ(fields);
  must(String([...fields].sort()) === String([...bags].sort()), 'a bag fits no field');
  must(String(fields) !== String(bags), 'the bags lie below their fields');
  must(answer === fields.join(','), 'the answer is not what lies on the fields');
});

export const countingCheckers: Record<number, Checker> = {
  66: checker(({ topic, answer }) => {
    const [count = 0, layout = 0, ...more] = wholes(topic, '|');
    must(more.length === 0 && count === whole(answer, 1, 20), 'another count');
    must(layout === 1 || (layout === 0 && count <= 10), 'too many to lie scattered');
  }),
  67: checker(({ topic, answer }) => {
    const counts = wholes(topic, '|', 1, 10);
    must(counts.length >= 2 && counts.length <= 3, `${counts.length} kinds`);
    must(sum(counts) <= 10, 'too many to lie scattered');
    must(answer === counts.join(','), 'other counts');
  }),
  68: oneMissing(3),
  69: oneMissing(2),
  73: checker(({ topic, answer }) => {
    const [groups = '', lookAlikes = ''] = topic.split('|');
    const targets = wholes(groups, ',', 1, 10);
    must(targets.length <= 2 && sum(targets) === whole(answer, 1, 10), 'another count');
    whole(lookAlikes, 1, 6);
  }),
  91: match,
  92: match,
  98: oneOf(3),
  99: match,
  100: match,
  101: oneOf(3),
  102: oneToTen,
  103: oneOf(5),
  104: oneToTen,
  105: checker(({ topic, answer }) => {
    const counts = wholes(topic, '|', 1, 10);
    must(counts.length <= 3 && sum(counts) <= 17, 'more animals than places');
    must(answer === counts.join(','), 'other counts');
  }),
  112: oneMissing(2),
};

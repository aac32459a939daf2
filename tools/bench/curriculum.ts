import { allTopics, titleRows, topicsOf, travelRows } from '#curriculum';
import { tables } from '#curriculum/packaged/tables';
import { tell } from './tell.ts';

const time = (run: () => unknown) => {
  const start = performance.now();
  run();
  return performance.now() - start;
};

const rows = time(() => {
  travelRows();
  titleRows();
  allTopics();
  for (const table of Object.values(tables)) table();
});
tell('all tables', `${(rows / 1000).toFixed(1)} s`, 'under 5 s', rows < 5000);

const requests = travelRows().map(({ travelId, chapterId }) => ({
  travelId,
  chapterId,
  position: 3,
  size: 10,
}));
const levels = requests.map((request) =>
  Math.min(...[1, 2, 3].map((seed) => time(() => topicsOf(request, seed)))),
);
const slowest = Math.max(...levels);
tell("a level's questions, the slowest of all", `${slowest.toFixed(2)} ms`, 'under 2 ms', slowest < 2);

/** Prints levels with their first practice and challenge, to read while the plan changes: `npx tsx tools/levels.ts 27 281`. */
import { titleRows } from '#curriculum';
import { makeLevel } from '#curriculum/level';
import { travels } from '#curriculum/travels';

const titles = new Map(titleRows().map(({ titleId, name }) => [titleId, name]));
const wanted = process.argv.slice(2);
for (const travel of travels) {
  const { travelId, chapterName, recommendTime, titleId } = travel.row;
  if (wanted.length > 0 && !wanted.some((start) => `${travelId}`.startsWith(start))) continue;
  console.log(`${travelId} ${chapterName} (type ${travel.type}, ${recommendTime} s): ${titles.get(titleId)}`);
  for (const order of [1, 3]) {
    const run = makeLevel(travel, order, 'read').map(({ topic, answer }) => `${topic} → ${answer}`);
    console.log(`  ${order === 3 ? 'challenge' : 'practice '}  ${run.join('    ')}`);
  }
}

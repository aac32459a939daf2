/** Prints levels with a run of their questions, to read while the plan changes: `npx tsx tools/levels.ts 27 281`. */
import { makeLevel } from '#curriculum/level';
import { travels } from '#curriculum/travels';

const wanted = process.argv.slice(2);
for (const travel of travels) {
  const { travelId, chapterName, recommendTime } = travel.row;
  if (wanted.length > 0 && !wanted.some((start) => `${travelId}`.startsWith(start))) continue;
  console.log(`${travelId} ${chapterName} (type ${travel.type}, ${recommendTime} s)`);
  for (const { topic, answer } of makeLevel(travel, 3, 'read')) console.log(`    ${topic} → ${answer}`);
}

import { wait } from '#engine';
import { Field } from '../assets/resources/Prefabs/pieces/question/counting.tsx';
import { Bowl, places } from './stage/bowlsAndRods.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf, Things } from './stage/coverPieces.tsx';
import { FAINT, hop, inTurn, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const cookie = { picture: 'Texture/food/cookie', width: 78, height: 78 } as const;
const heap = places(12, 6, { x: 0, y: 256 }, { x: 98, y: 82 });
/** Heights of the bears and their bowls. */
const ROWS = [100, -16, -132];
const inBowl = (row: number, i: number) => ({ x: -134 + i * 97, y: ROWS[row]! });
/** Whose each cookie would be if nobody took care. */
const CARELESS = [0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 2];

const film: Film = {
  name: '平均分与除法',
  chapter: 2741,
  cover: (
    <Cover world="divide" sum="12 ÷ 3 = [4]">
      <Bean />
      {[28, -66, -160].map((y) => (
        <BowlOf of={cookie.picture} count={4} size={60} x={64} y={y} width={290} height={88} />
      ))}
      <Things of="Texture/animals/bear" count={3} perRow={1} size={84} step={94} x={-126} y={-66} />
    </Cover>
  ),

  async play(stage) {
    stage.put(<Field width={632} height={178} y={256} />);
    await wait(0.6);
    const { cookies, bears } = await stage.say('12块饼干，分给3只小熊。', async () => {
      const cookies = await inTurn(heap, 0.1, (place) => stage.put(<sprite {...cookie} {...place} />));
      await wait(0.4);
      const bears = await inTurn(ROWS, 0.4, (y) => {
        const bear = stage.put(
          <sprite picture="Texture/animals/bear" width={104} height={104} x={-258} y={y} />,
        );
        stage.put(<Bowl width={512} height={106} x={60} y={y} />);
        return bear;
      });
      return { cookies, bears };
    });
    for (const place of heap) stage.put(<sprite {...cookie} {...place} opacity={FAINT} />, cookies[0]);

    await stage.say('有的多，有的少，不公平！', async () => {
      await inTurn(cookies, 0.12, (one, i) => {
        const row = CARELESS[i]!;
        return hop(one, inBowl(row, i - CARELESS.indexOf(row)));
      });
      await shake(bears[2]!, ...cookies.slice(10));
    });
    await stage.say('收回来，重新分。', () => inTurn(cookies, 0.08, (one, i) => hop(one, heap[i]!)));

    const share = (round: number, apart: number) =>
      inTurn(cookies.slice(round * 3, round * 3 + 3), apart, (one, row) => hop(one, inBowl(row, round)));
    await stage.say('你1块，你1块，你也1块。', () => share(0, 1.1));
    await stage.say('再来1轮，再来1轮，分完了！', async () => {
      for (const round of [1, 2, 3]) await share(round, 0.35);
    });
    const parts = upTo(3).map((row) => cookies.filter((_, i) => i % 3 === row));
    await stage.say('每只4块，一样多！', () => inTurn(parts, 0.6, (part) => nod(...part)));

    await stage.say('12平均分成3份，每份是4。', async () => {
      const writing = stage.write(['12', '÷', '3', '=', '?'], -262, 0.75);
      await wait(1.5);
      await nod(...bears);
      const sum = await writing;
      await nod(...parts[0]!);
      await stage.solve(sum[4], '4');
    });
    await stage.say('每份一样多，就是平均分。', () => inTurn(parts, 0.7, (part) => nod(...part)));
    await stage.end();
  },
};

export default film;

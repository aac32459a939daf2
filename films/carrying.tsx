import { wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { INK } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { GoldPlate } from '../assets/resources/Prefabs/pieces/question/tens.tsx';
import { Bar, inBar } from './stage/blocks.tsx';
import { barPlace, Columns, ROWS, TENS } from './stage/columns.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Ones, Written } from './stage/coverPieces.tsx';
import { carry, inTurn, nod, shake } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

/** The numbers stand higher than elsewhere: between them and the rule is room for the small 1. */
const [FIRST, SECOND] = [ROWS.first + 44, ROWS.second + 44];
const SMALL = { x: TENS, y: ROWS.line + 29 };
/** Where ten cubes become a bar. */
const MADE = { x: 164, y: barPlace(1).y };

const film: Film = {
  name: '进位加法竖式',
  chapter: 2573,
  cover: (
    <Cover world="plus">
      <Bean does="joy" y={-206}>
        <Bar scale={0.44} y={350} />
      </Bean>
      <Written lines={[' 28', '+15', ' 43']}>
        <GoldPlate text="1" scale={0.5} x={-40} y={-58} />
      </Written>
      <Ones count={3} perRow={1} gap={14} x={270} y={60} />
    </Cover>
  ),

  async play(stage) {
    const columns = new Columns(stage);
    const { bars, cubes } = columns;
    await wait(0.6);
    const first = await stage.say('28有2个十，8个一。', () => wait(0.7).then(() => columns.lay(28, FIRST)));
    const second = await stage.say('再加1个十，5个一。', async () => {
      columns.sign('+', SECOND);
      await wait(0.4);
      const digits = await columns.lay(15, SECOND);
      columns.rule();
      return digits;
    });

    const { tens, ones } = columns.ask();
    await stage.say('先算个位。8加5，等于13。', async () => {
      await wait(1.2);
      await nod(first.one, ...cubes.slice(0, 8));
      await nod(second.one, ...cubes.slice(8));
    });

    const ten = await stage.say('满10个了！变成1个十。', async () => {
      const full = cubes.splice(0, 10);
      await nod(...full);
      await inTurn(full, 0.05, (one, i) => carry(one, inBar(MADE, i), 0.7));
      play('ten');
      const ten = stage.put(<Bar {...MADE} />);
      await wait(0.4);
      for (const one of full) one.destroy();
      return ten;
    });

    const small = await stage.say('送到十位去，写个小1。', async () => {
      await carry(ten, barPlace(bars.length), 1.2);
      bars.push(ten);
      const small = stage.put(
        <sprite picture="Texture/art/gold" width={62} height={44} {...barPlace(3)}>
          <label text="1" size={38} color={INK.given} y={2} />
        </sprite>,
      );
      await wait(0.4);
      await carry(small, SMALL);
      return small;
    });
    await stage.say('个位还有3个。', async () => {
      await nod(...cubes);
      await stage.solve(ones, '3');
    });

    const answer = tens.getComponent(Blank)!;
    answer.focused = true;
    await stage.say('十位2加1，等于3吗？', async () => {
      await wait(0.6);
      await inTurn([first.ten, second.ten], 0.6, (one) => nod(one));
      answer.text = '3';
    });
    await stage.say('哎呀，忘了小1！', async () => {
      answer.verdict = 'wrong';
      await shake(tens);
      await nod(small, ten);
    });
    await stage.say('2加1，再加小1，等于4。', async () => {
      answer.clear();
      await inTurn([first.ten, second.ten, small], 0.7, (one) => nod(one));
      await nod(...bars);
      await stage.solve(tens, '4');
    });
    await stage.say('满10进1，小1别忘记。', () => inTurn([small, tens, ones], 0.8, (one) => nod(one)));
    await stage.end();
  },
};

export default film;

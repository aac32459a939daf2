import { type Node, type NodeProps, tween, wait } from '#engine';
import { INK } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../assets/resources/Prefabs/pieces/question/circles.tsx';
import { Bar, Cube, inBar } from './stage/blocks.tsx';
import { Meaning } from './stage/columns.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Says } from './stage/coverPieces.tsx';
import { carry, FAINT, hop, inTurn, leave, nod, upTo } from './stage/moves.ts';
import { Circle, Disc, Place } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

/** Heights of the number in mind, of what is added, of the equation and of what the head holds. */
const [MIND, MORE, SUM, HEAD] = [214, 30, -92, -250];
const SIZE = { scale: 0.44 };
/** Four below each other, then the next beside them. */
const barAt = (i: number, y: number) => ({ x: i < 4 ? -202 : 36, y: y + 52 - (i % 4) * 36 });
const cubeAt = (i: number, y: number) => ({ x: 177 + (i % 5) * 30, y: y + 52 - Math.floor(i / 5) * 36 });

const film: Film = {
  name: '两位数加减口算',
  chapter: 2611,
  cover: (
    <Cover world="plus" sum="47 + 28 = [75]">
      <Bean does="listen" />
      <Says x={12} y={-48} width={236} height={116} scale={1.6}>
        {['47', '67', '75'].map((text, i) => (
          <label text={text} size={50} color={INK.given} x={(i - 1) * 78} y={-22} />
        ))}
        {['+20', '+8'].map((text, i) => (
          <node x={(i - 0.5) * 78} y={28}>
            <label text={text} size={36} color={INK.sign} />
            <sprite picture="Texture/art/rule-gold" width={52} height={6} y={-23} />
          </node>
        ))}
      </Says>
    </Cover>
  ),

  async play(stage) {
    stage.put(<Place name="十位" x={-82} y={MIND + 22} width={468} height={208} />);
    stage.put(<Place name="个位" x={237} y={MIND + 22} width={158} height={208} />);
    const lay = async (bars: readonly number[], cubes: number, y: number, look: NodeProps = SIZE) => ({
      bars: await inTurn(bars, 0.1, (i) => stage.put(<Bar {...barAt(i, y)} {...look} />)),
      cubes: await inTurn(upTo(cubes), 0.06, (i) => stage.put(<Cube {...cubeAt(i, y)} {...look} />)),
    });
    await wait(0.6);
    const { mind, more, sum } = await stage.say('47加28，在心里怎么算？', async () => {
      const mind = await lay(upTo(4), 7, MIND);
      void lay([4, 5], 8, MORE, { ...SIZE, opacity: FAINT });
      const more = await lay([4, 5], 8, MORE);
      return { mind, more, sum: await stage.write(['47', '+', '28', '=', '?'], SUM, 0.2) };
    });

    await stage.say('4个数字一起记，太乱了！', async () => {
      stage.put(<sprite picture="Texture/art/strip" y={HEAD} width={632} height={146} />);
      await wait(0.5);
      stage.put(<Meaning text="心里" x={-256} y={HEAD} />);
      const place = (i: number) => ({ x: -116 + i * 112, y: HEAD });
      const digits = await inTurn([...'4728'], 0.25, async (text, i) => {
        const digit = stage.put(<Disc text={text} x={sum[i < 2 ? 0 : 2].x + (i % 2 ? 26 : -26)} y={SUM} />);
        await hop(digit, place(i), 30);
        return digit;
      });
      for (const order of ['2031', '1302'])
        await inTurn(digits, 0.1, (one, i) => hop(one, place(+order[i]!), i % 2 ? 50 : -30));
      await Promise.all(digits.map((one) => tween(one).to(0.3, { scale: 0 }, 'sineIn').play()));
      for (const one of digits) one.destroy();
    });
    const held: Node[] = [];
    const remember = async (number: number, added: string) => {
      const x = held.at(-1)!.x + 190;
      stage.put(<Line from={[x - 132, HEAD]} to={[x - 58, HEAD]} />);
      stage.put(<label text={added} size={44} color={INK.sign} x={x - 95} y={HEAD + 34} />);
      held.push(stage.put(<Circle text={`${number}`} x={x} y={HEAD} scale={0.92} />));
      await leave(held.at(-2)!);
    };
    await stage.say('只记1个数，就记47。', async () => {
      await nod(...mind.bars, ...mind.cubes);
      held.push(stage.put(<Circle text="47" x={sum[0].x} y={SUM} scale={0.92} />));
      await carry(held[0]!, { x: -134, y: HEAD });
    });
    await stage.say('先加2个十，是67。', async () => {
      await inTurn(more.bars, 0.5, (one, i) => carry(one, barAt(4 + i, MIND)));
      await remember(67, '+20');
    });
    await stage.say('再加8个一，又满1个十，是75。', async () => {
      await inTurn(more.cubes, 0.12, (one, i) => carry(one, cubeAt(7 + i, MIND), 0.7));
      const full = [...mind.cubes, ...more.cubes.slice(0, 3)];
      const place = barAt(6, MIND);
      await inTurn(full, 0.05, (one, i) => carry(one, inBar(place, i, 50 * SIZE.scale), 0.7));
      play('ten');
      const ten = stage.put(<Bar {...SIZE} {...place} />);
      for (const one of full) one.destroy();
      await nod(ten);
      await remember(75, '+8');
    });
    await stage.say('47加28，等于75。', () => stage.solve(sum[4], '75'));
    await stage.say('先加几十，再加几个，就不乱。', () =>
      inTurn(held, 0.9, (one) => {
        one.opacity = 255;
        return nod(one);
      }),
    );
    await stage.end();
  },
};

export default film;

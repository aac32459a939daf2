import { Ask, Draw, Given, INK, Picture, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const GOLD = '#ffb937';
const SOFT = '#d9bd8a';
const ROW = 236;
const X = { a: -232, plus: -130, b: -28, equal: 78, result: 214 };
const PART = { one: X.b - 84, four: X.b + 84, y: 52 };
const TEN = { x: (X.a + PART.one) / 2, y: -62 };
const SLOT = 74;
const FRAME = { x: -276, y: -170 };
const slotAt = (i: number) => ({ x: FRAME.x + (i % 5) * SLOT, y: FRAME.y - Math.floor(i / 5) * SLOT });
const REST = { x: 146, y: FRAME.y };
/** The one that leaves stands nearest to the frame. */
const restAt = (i: number) =>
  [
    [0, 1],
    [1, 1],
    [0, 0],
    [1, 0],
    [2, 0],
  ].map(([x, y]) => ({ x: REST.x + x! * 64, y: REST.y - y! * SLOT }))[i]!;

export default (
  <Screen title={'先凑成十，\n再算一算得几。'} done={2} all={10} content={610} tray="digits">
    <Draw
      lines={[
        {
          at: [
            [X.b - 14, ROW - 62],
            [PART.one + 18, PART.y + 44],
          ],
          color: SOFT,
          width: 9,
        },
        {
          at: [
            [X.b + 14, ROW - 62],
            [PART.four - 18, PART.y + 44],
          ],
          color: SOFT,
          width: 9,
        },
        {
          at: [
            [X.a, ROW - 66],
            [X.a, TEN.y + 40],
            [X.a, TEN.y],
            [TEN.x, TEN.y],
          ],
          kind: 'curve',
          color: GOLD,
          width: 12,
        },
        {
          at: [
            [PART.one, PART.y - 40],
            [PART.one, TEN.y + 20],
            [PART.one, TEN.y],
            [TEN.x, TEN.y],
          ],
          kind: 'curve',
          color: GOLD,
          width: 12,
        },
      ]}
    />
    <Given text="9" x={X.a} y={ROW} />
    <Given text="+" x={X.plus} y={ROW} />
    <Given text="5" x={X.b} y={ROW} />
    <Given text="=" x={X.equal} y={ROW} />
    <Ask kind="a-wide" state="next" x={X.result} y={ROW} />
    <sprite picture="Texture/art/disc-gold" x={PART.one} y={PART.y}>
      <label text="1" size={66} color={INK.given} />
    </sprite>
    <sprite picture="Texture/art/disc-plain" x={PART.four} y={PART.y}>
      <label text="4" size={66} color={INK.given} />
    </sprite>
    <sprite picture="Texture/art/gold" width={110} height={80} x={TEN.x} y={TEN.y}>
      <label text="10" size={58} y={3} color={INK.given} />
    </sprite>
    {Array.from({ length: 10 }, (_, i) => (
      <sprite
        picture={i === 9 ? 'Texture/art/slot-gold' : 'Texture/art/slot'}
        width={SLOT - 2}
        height={SLOT - 2}
        {...slotAt(i)}
      >
        <Picture picture="Texture/fruit/apple" size={58} />
      </sprite>
    ))}
    <sprite picture="Texture/art/ghost" {...restAt(0)} />
    {[1, 2, 3, 4].map((i) => (
      <Picture picture="Texture/fruit/apple" size={58} {...restAt(i)} />
    ))}
    <Draw
      lines={[
        {
          at: [
            [restAt(0).x - 40, restAt(0).y],
            [slotAt(9).x + 54, slotAt(9).y],
          ],
          color: GOLD,
          width: 10,
        },
        {
          at: [
            [slotAt(9).x + 70, slotAt(9).y + 16],
            [slotAt(9).x + 54, slotAt(9).y],
            [slotAt(9).x + 70, slotAt(9).y - 16],
          ],
          color: GOLD,
          width: 10,
        },
      ]}
    />
  </Screen>
);

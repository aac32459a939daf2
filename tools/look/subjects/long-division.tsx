import { Ask, Draw, Given, INK, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const [DX, DY] = [100, 90];
const TOP = 339;
const column = (i: number) => -70 + i * DX;
/** Rows from above; a rule takes a little room. */
const rowAt = (row: number, rules: number) => TOP - row * DY - rules * 12;

const number = (text: string, last: number, y: number) =>
  [...text].map((digit, i) => <Given text={digit} size={78} x={column(last - text.length + 1 + i)} y={y} />);
const boxes = (states: ['wait' | 'next' | 'typed', string][], last: number, y: number) =>
  states.map(([state, text], i) => (
    <Ask kind="c" state={state} text={text} size={72} x={column(last - states.length + 1 + i)} y={y} />
  ));
const rule = (from: number, to: number, y: number) => (
  <sprite
    picture="Texture/art/rule-soft"
    width={(to - from + 1) * DX - 8}
    height={7}
    x={(column(from) + column(to)) / 2}
    y={y}
  />
);

export default (
  <Screen title={'从最高位除起，\n把竖式填完整。'} done={6} all={10} content={770} tray="digits">
    {['百', '十', '个'].map((_, i) => (
      <sprite picture="Texture/art/strip" width={DX - 6} height={770} x={column(i)} />
    ))}
    {boxes(
      [
        ['typed', '1'],
        ['wait', ''],
        ['wait', ''],
      ],
      2,
      rowAt(0, 0),
    )}
    <Draw
      lines={[
        {
          at: [
            [column(0) - 70, rowAt(1, 1) - 42],
            [column(0) - 44, rowAt(1, 1) - 16],
            [column(0) - 44, rowAt(1, 1) + 24],
            [column(0) - 62, rowAt(1, 1) + 47],
          ],
          kind: 'curve',
          color: INK.given,
          width: 9,
        },
        {
          at: [
            [column(0) - 62, rowAt(1, 1) + 47],
            [column(2) + 52, rowAt(1, 1) + 47],
          ],
          color: INK.given,
          width: 9,
        },
      ]}
    />
    <Given text="6" size={78} x={column(0) - 116} y={rowAt(1, 1)} />
    {number('798', 2, rowAt(1, 1))}
    {number('6', 0, rowAt(2, 1))}
    {rule(0, 2, rowAt(2, 1) - 51)}
    {boxes(
      [
        ['typed', '1'],
        ['next', ''],
        ['wait', ''],
      ],
      2,
      rowAt(3, 2),
    )}
    {number('180', 2, rowAt(4, 2))}
    {rule(0, 2, rowAt(4, 2) - 51)}
    {number('18', 2, rowAt(5, 3))}
    {number('18', 2, rowAt(6, 3))}
    {rule(1, 2, rowAt(6, 3) - 51)}
    {number('0', 2, rowAt(7, 4))}
  </Screen>
);

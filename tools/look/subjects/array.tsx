import { Ask, Given, low, Picture, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const STEP = 122;
const equation = (sign: 'rows' | 'columns', a: string, b: string, state: 'next' | 'wait', y: number) => (
  <node y={y}>
    <sprite picture={`Texture/art/${sign}`} x={-264} y={2} />
    <Given text={a} x={-160} />
    <Given text="×" x={-70} />
    <Given text={b} x={20} />
    <Given text="=" x={114} />
    <Ask kind="a-wide" state={state} x={238} />
  </node>
);

/** Both side by side where the screen is low. */
const short = (a: string, b: string, state: 'next' | 'wait', x: number) => (
  <node x={x} y={-182} scale={0.66}>
    <Given text={a} x={-186} />
    <Given text="×" x={-112} />
    <Given text={b} x={-38} />
    <Given text="=" x={44} />
    <Ask kind="a-wide" state={state} x={164} />
  </node>
);

export default low ? (
  <Screen title={'横着数，竖着数，\n一共都是几个？'} done={5} all={10} content={472} tray="digits">
    {[0, 1, 2].map((row) => (
      <node y={236 - 56 - row * 118}>
        <sprite picture="Texture/art/strip-white" width={628} height={110} />
        {[0, 1, 2, 3, 4].map((i) => (
          <Picture picture="Texture/animals/fish" size={100} x={(i - 2) * STEP} />
        ))}
      </node>
    ))}
    {short('3', '5', 'next', -176)}
    {short('5', '3', 'wait', 160)}
  </Screen>
) : (
  <Screen title={'横着数，竖着数，\n一共都是几个？'} done={5} all={10} content={700} tray="digits">
    {[0, 1, 2].map((row) => (
      <node y={350 - 62 - row * 128}>
        <sprite picture="Texture/art/strip-white" width={628} height={118} />
        {[0, 1, 2, 3, 4].map((i) => (
          <Picture picture="Texture/animals/fish" size={108} x={(i - 2) * STEP} />
        ))}
      </node>
    ))}
    {equation('rows', '3', '5', 'next', -122)}
    {equation('columns', '5', '3', 'wait', -274)}
  </Screen>
);

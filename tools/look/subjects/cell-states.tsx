import { Align } from '#engine';
import { BlankCell, NumberCell, SignCell } from '../../../assets/resources/Prefabs/pieces/question/cells.tsx';

const STATES = [
  { focused: false },
  { focused: true },
  { text: '7' },
  { text: '7', verdict: 'right' },
  { text: '4', verdict: 'wrong' },
] as const;

/** Every size of a blank in each of its states. */
export default (
  <sprite picture="Texture/backdrop/sky" type="simple">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture="Texture/ui/panel" width={740} height={880} />
    {STATES.map((state, i) => (
      <>
        <BlankCell {...state} x={(i - 2) * 138} y={330} />
        <BlankCell {...state} x={(i - 2) * 138} y={180} width={100} height={112} />
        <BlankCell {...state} x={(i - 2) * 138} y={60} width={88} height={84} />
        <BlankCell {...state} x={(i - 2) * 138} y={-40} width={70} height={70} />
      </>
    ))}
    <NumberCell text="35" x={-270} y={-160} />
    <SignCell text="+" x={-160} y={-160} />
    <BlankCell text="47" width={168} x={-30} y={-160} />
    <SignCell text="=" x={110} y={-160} />
    <BlankCell text="3.84" width={233} x={240} y={-160} />
    <BlankCell focused={false} width={233} x={-220} y={-330} />
    <BlankCell width={168} x={0} y={-330} />
    <BlankCell text="&gt;" width={136} x={180} y={-330} />
  </sprite>
);

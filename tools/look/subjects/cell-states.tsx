import { Align } from '#engine';
import { Ask } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const STATES = ['wait', 'next', 'typed', 'right', 'wrong'] as const;
const text = { wait: '', next: '', typed: '7', right: '7', wrong: '4' };

export default (
  <sprite picture="Texture/backdrop/sky" type="simple">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture="Texture/ui/panel" width={740} height={360} />
    {STATES.map((state, i) => (
      <>
        <Ask
          state={state}
          text={text[state]}
          badge={state === 'right' || state === 'wrong'}
          x={(i - 2) * 138}
          y={56}
        />
        <Ask kind="c" state={state} text={text[state]} size={72} x={(i - 2) * 138} y={-92} />
      </>
    ))}
  </sprite>
);

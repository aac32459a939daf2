import { expect, test } from 'vitest';
import { Align, director, ref } from '#engine';
import { Stage } from '#engine/testing/stage';
import { PadAlign, PadChange, PadFitNodes } from './PadFitNodes.ts';

test('what is different on a tablet follows a foldable that is opened and closed', async () => {
  const stage = new Stage({ height: 1600 });
  const frame = stage.show(
    <node>
      <Align left={0} right={0} top={0} bottom={0} />
      <PadFitNodes padFitNode={[ref('Fitted')]} fitScale={0.5} />
      <node name="Fitted" scale={2} />
      <node name="Aligned" x={30}>
        <Align bottom={100} />
        <PadAlign edges={{ bottom: 200, right: 84 }} />
      </node>
      <node name="Changed" width={50}>
        <PadChange values={{ width: 70 }} />
      </node>
    </node>,
  );
  const look = async (height: number) => {
    director.resize(768, height);
    await stage.advance(0.1);
    const [fitted, aligned, changed] = frame.children;
    return [fitted!.scaleX, aligned!.x, aligned!.y, changed!.width];
  };
  const phone = [2, 30, -700, 50];
  const tablet = [1, 300, -300, 70];
  expect([await look(1600), await look(1000), await look(1600), await look(1000)]).toEqual([
    phone,
    tablet,
    phone,
    tablet,
  ]);
});

import { Figure, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { StaysInPlace } from '#script/app/widgets/StaysInPlace';
import { TopicTargetPopup } from '#script/question/frame/guide/TopicTargetPopup';
import { INK } from '../pieces/question/cells.tsx';

/** The bean comes before a level and says its goal; the scene waits behind a light veil. */
export default (
  <node name="TopicTargetPopup">
    <TopicTargetPopup gbeanSp={ref('target', Figure)} />
    <PadFitNodes fitSelf fitScale={0.8} />
    <sprite name="Veil" picture="Texture/intro/veil" type="simple" width={1000} height={1700} blocksTouch>
      <StaysInPlace />
    </sprite>
    <sprite name="Burst" picture="Texture/ui/burst" scale={2.5} y={-90} />
    <sprite name="Sprite" picture="Texture/intro/says" width={650} height={240} y={268}>
      <sprite picture="Texture/intro/tail" x={40} y={-136} />
    </sprite>
    <label
      name="Label"
      text="和绿豆一起经营商店吧！"
      size={54}
      wrap={560}
      width={560}
      height={200}
      shrink
      color={INK.given}
      y={276}
    />
    <sprite name="Grass" picture="Texture/intro/grass" y={-318} />
    <figure name="target" source="Figures/introBean" scale={1.66} y={-312} />
  </node>
);

import { Align, BlockInput, Figure, Label, ProgressBar, ref } from '#engine';
import { LoadingView } from '#script/app/popups/LoadingView';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { LoadingBar } from './pieces/loadingBar.tsx';

const MESSAGE =
  '别看我个子小，<br/>我内容可不少！<br/>我可有<color=#ff8a1e>60000+</color>道<br/>符合课标的练习题目呢！';

/** Stands for a few seconds before the placement test, while its questions are made ready. */
export default (
  <node name="LoadingViewRatingTest" width={768} height={1663}>
    <Align left={0} right={0} top={0} bottom={0} />
    <BlockInput />
    <PadFitNodes padFitNode={[ref('Content')]} fitScale={0.8} />
    <LoadingView
      spine={ref('Content/spineNode', Figure)}
      progress={ref('Content/progress', ProgressBar)}
      labelPercent={ref('Content/progress/percent', Label)}
      labelTips={ref('Content/tips', Label)}
    />
    <sprite name="sky" picture="Texture/backdrop/sky">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    <sprite name="cloud1" picture="Texture/scenery/cloud-1">
      <Align left={30} top={90} />
    </sprite>
    <sprite name="cloud2" picture="Texture/scenery/cloud-2">
      <Align right={-20} top={170} />
    </sprite>
    <node name="Content">
      <sprite name="hillsFar" picture="Texture/scenery/hills-far" scale={1.3} y={-140} />
      <sprite name="hillsNear" picture="Texture/scenery/hills-near" scale={1.3} y={-250} />
      <sprite
        name="ground"
        picture="Texture/backdrop/ground"
        width={1000}
        height={900}
        anchorY={1}
        y={-360}
      />
      <sprite name="bubble" picture="Texture/ui/card" width={600} height={350} y={350}>
        <richtext text={MESSAGE} size={48} lineHeight={66} y={5} />
      </sprite>
      <sprite name="tail" picture="Texture/ui/bubble-tail" y={170} />
      <figure name="spineNode" source="Figures/mascot" animation="idle" scale={1.3} y={-205} />
      <label name="tips" size={44} y={-300} />
      <LoadingBar width={520} y={-380} />
    </node>
  </node>
);

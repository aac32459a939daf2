import { Align } from '#engine';
import { GreenButton, TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { Party, ResultGround } from '../../../assets/resources/Prefabs/pieces/level/result.tsx';
import { FIT } from '../../../assets/resources/Prefabs/pieces/study/placement.tsx';

const BUBBLES = [
  [-270, 250, 120],
  [276, 320, 96],
  [232, 60, 140],
  [-300, 10, 84],
  [-200, 470, 70],
  [150, 520, 104],
] as const;

export default (
  <node name="WrongQuestionSetPractisePopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <ResultGround />
    <node name="allEliminated" scale={FIT} y={tablet ? 10 : 0}>
      <Party y={160} />
      {BUBBLES.map(([x, y, size]) => (
        <sprite picture="Texture/party/bubble" width={size} height={size} x={x} y={y}>
          <sprite picture="Texture/ui/star" width={size * 0.5} height={size * 0.5} />
        </sprite>
      ))}
      <figure name="Mung" source="Figures/levelComplete" animation="animation2" scale={1.8} y={-190} />
      <label text="全部消灭" size={120} color="#ff9a2e" outlineWidth={11} outlineColor="#ffffff" y={-300} />
      <GreenButton name="ButtonOK" text="确认" size={60} width={440} height={136} y={-470} />
    </node>
    <node width={84} height={84}>
      <Align left={28} top={tablet ? 26 : 58} />
      <TileButton name="BackBtn" sign="back" />
    </node>
  </node>
);

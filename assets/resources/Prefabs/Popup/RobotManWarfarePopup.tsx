import { handler, Label, ref } from '#engine';
import { RobotManWarfarePopup } from '#script/battle/monsters/RobotManWarfarePopup';
import { GreenButton, TileButton } from '../pieces/buttons.tsx';
import { Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';
import { INK } from '../pieces/question/cells.tsx';

export default (
  <node name="RobotManWarfarePopup">
    <RobotManWarfarePopup content={ref('fit/Body/Root/Content', Label)} />
    <Shade opacity={255} />
    <PopupBody>
      <node name="Root">
        <figure source="Figures/boss" animation="boss_idle" scale={0.86} y={150} />
        <sprite name="Panel" picture="Texture/ui/panel" width={660} height={470} y={-70} />
        <sprite name="Title" picture="Texture/art/ribbon" width={500} height={104} y={154}>
          <label text="机器人大作战" size={54} color="#ffffff" y={9} />
        </sprite>
        <label name="Content" size={52} width={560} height={150} shrink color={INK.given} y={16} />
        <GreenButton
          name="CenterBtn"
          text="确认"
          size={54}
          width={340}
          height={132}
          y={-180}
          handlers={[handler('/', RobotManWarfarePopup, 'startBigFight')]}
        />
        <node x={296} y={136}>
          <TileButton name="Btn_Close" sign="close" />
        </node>
      </node>
    </PopupBody>
  </node>
);

import { Align, BlockInput, type Children, handler, Prefab, ref, Socket, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { PVPStartMatchPopup } from '#script/battle/season/PVPStartMatchPopup';
import { CreamButton } from '../../pieces/buttons.tsx';
import { INK } from '../../pieces/question/cells.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;

const success = new Prefab(
  'PVPMatchSuccess',
  <node name="PVPMatchSuccess" width={2000} height={2000}>
    <BlockInput />
    <sprite picture="Texture/art/ribbon" width={480} height={104} y={96}>
      <label text="匹配成功" size={58} color="#ffffff" y={9} />
    </sprite>
  </node>,
);

/** A player on their side of the screen. */
function Player({
  name,
  side,
  picture,
  labelName,
  text,
  y,
  children,
}: {
  name: string;
  side: string;
  picture: PicturePath;
  labelName: string;
  text: string;
  y: number;
  children?: Children;
}) {
  return (
    <node name={name}>
      <Socket part={side} />
      <sprite name="Sprite_Head" picture={picture} width={236} height={242} y={y} />
      <sprite name="Plate" picture="Texture/battle/name" width={360} height={72} y={y - 170} />
      <label
        name={labelName}
        text={text}
        size={42}
        width={320}
        height={60}
        shrink
        color={INK.given}
        y={y - 167}
      />
      {children}
    </node>
  );
}

const versus = new Prefab(
  'PVPMatchVS',
  <node name="PVPMatchVS">
    <BlockInput />
    {all}
    <figure name="View_1" source="Figures/versus">
      <Player
        name="Sprite_Headdi"
        side="red"
        picture="AIHead/AI_1"
        labelName="Label_name1"
        text="聪明的铃铛"
        y={390}
      />
      <Player
        name="Sprite_Headdi-001"
        side="blue"
        picture="Texture/heads/bean"
        labelName="Label_playerName"
        text="可爱的图米"
        y={-290}
      />
    </figure>
  </node>,
);

export default (
  <node name="PVPStartMatchPopup">
    <PVPStartMatchPopup
      MatchSuccess={success}
      MatchVS={versus}
      stage={ref('fit')}
      searching={ref('fit/Searching')}
      found={ref('fit/found', Sprite)}
    />
    {all}
    <BlockInput />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.66} />
    <sprite name="Sky" picture="Texture/battle/sky" type="simple">
      {all}
    </sprite>
    <node name="Land" width={768} height={300}>
      <Align bottom={150} />
      <sprite picture="Texture/scenery/hills-far" y={120} />
      <sprite picture="Texture/scenery/hills-near" y={40} />
      <sprite picture="Texture/backdrop/ground" type="simple" width={768} height={400} anchorY={1} y={-40} />
    </node>
    <node name="fit">
      <sprite name="Rays" picture="Texture/ui/burst" scale={2.6} y={330} opacity={150} />
      <sprite name="found" picture="AIHead/AI_1" scale={1.9} y={330} active={false} />
      <sprite picture="Texture/tree/shadow-soft" width={330} height={70} y={-438} />
      <figure name="King" source="Figures/king" skin="blue" animation="idle" scale={1.35} y={-440} />
      <node name="Searching">
        <figure name="spine" source="Figures/matchSearch" animation="ing" scale={1.27} y={330} />
        <label name="Label_souzuo" text="寻找对手中…" size={60} color={INK.given} y={96} />
        <CreamButton
          name="Button_pipei"
          text="取消匹配"
          width={300}
          y={-590}
          handlers={[handler('/', PVPStartMatchPopup, 'cancelMatching')]}
        />
      </node>
    </node>
  </node>
);

import { Align, BlockInput, handler, Label, ref, Sprite } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { PVPBattleResultPopup } from '#script/battle/king/PVPBattleResultPopup';
import { BlueButton, GreenButton } from '../../pieces/buttons.tsx';
import { Party, ResultGround } from '../../pieces/level/result.tsx';
import { INK } from '../../pieces/question/cells.tsx';

const FIGURES = [
  ['correctNum', '正确题数', 'Texture/ui/check'],
  ['errorNum', '错误题数', 'Texture/ui/cross'],
  ['RobbedNum', '未抢到题数', 'Texture/school/alarm-clock'],
] as const;

const BLUE = '#2f8fe0';
const RED = '#e9405a';

const count = (player: 'P0' | 'P1', name: string) => ref(`fit/Sheet/${name}/${player}`, Label);

/** The child on the left, the opponent on the right, and between them what is counted. */
export default (
  <node name="PVPBattleResultPopup">
    <PVPBattleResultPopup
      P0_correctNum_Label={count('P0', 'correctNum')}
      P0_errorNum_Label={count('P0', 'errorNum')}
      P0_RobbedNum_Label={count('P0', 'RobbedNum')}
      P1_correctNum_Label={count('P1', 'correctNum')}
      P1_errorNum_Label={count('P1', 'errorNum')}
      P1_RobbedNum_Label={count('P1', 'RobbedNum')}
      Sprite_right_head={ref('fit/Sheet/Right/Head', Sprite)}
      Label_right_name={ref('fit/Sheet/Right/Name', Label)}
      Label_left_name={ref('fit/Sheet/Left/Name', Label)}
      winNode={ref('fit/Win')}
      winLight={ref('fit/Party')}
      failNode={ref('fit/Fail')}
      failLight={ref('fit/FailLight')}
      ground={ref('Bg')}
      sheet={ref('fit/Sheet')}
      rows={FIGURES.map(([name]) => ref(`fit/Sheet/${name}`))}
      buttons={[ref('fit/Back'), ref('fit/Again')]}
    />
    <BlockInput />
    <ResultGround />
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.68} />
    <node name="fit">
      <Party y={420} />
      <sprite name="FailLight" picture="Texture/scenery/cloud-2" scale={2.4} y={420} />
      <figure name="Win" source="Figures/king" skin="blue" animation="victory" scale={1.2} y={274} />
      <figure name="Fail" source="Figures/loser" animation="fail_normal" scale={1.4} y={290} />
      <sprite name="Sheet" picture="Texture/ui/panel" width={704} height={724} y={-64}>
        {(['Left', 'Right'] as const).map((side) => (
          <node name={side} x={side === 'Left' ? -212 : 212} y={228}>
            <sprite
              name="Head"
              picture={side === 'Left' ? 'Texture/heads/bean' : 'AIHead/AI_1'}
              width={136}
              height={140}
            />
            <label
              name="Name"
              text={side === 'Left' ? '可爱的图米' : '聪明的铃铛'}
              size={36}
              width={260}
              height={50}
              shrink
              color={side === 'Left' ? BLUE : RED}
              y={-100}
            />
          </node>
        ))}
        <label text="VS" size={76} color="#ff9a2e" outlineWidth={8} outlineColor="#ffffff" y={228} />
        {FIGURES.map(([name, title, picture], i) => (
          <sprite name={name} picture="Texture/ui/row" width={620} height={112} y={18 - i * 126}>
            <label name="P1" text="0" size={68} color={BLUE} x={-212} y={5} />
            <sprite picture={picture} width={52} height={52} x={-108} y={5} />
            <label text={title} size={36} color={INK.given} x={14} y={5} />
            <label name="P0" text="0" size={68} color={RED} x={212} y={5} />
          </sprite>
        ))}
      </sprite>
      <BlueButton
        name="Back"
        text="返回主页"
        size={48}
        width={310}
        height={128}
        x={-172}
        y={-512}
        handlers={[handler('/', PVPBattleResultPopup, 'gotoPVPEnterScene_btn')]}
      />
      <GreenButton
        name="Again"
        text="再来一次"
        size={48}
        width={310}
        height={128}
        x={172}
        y={-512}
        handlers={[handler('/', PVPBattleResultPopup, 'again_btn')]}
      />
    </node>
  </node>
);

import { ranks } from '#curriculum/packaged/ladder';
import { Align, BlockInput, Mask, ref, ScrollView } from '#engine';
import { rankIcon } from '#script/battle/pictures';
import { PVPExplainPopup } from '#script/battle/season/PVPExplainPopup';
import { BigDanIndex } from '#script/data/ranks';
import { CloseButton } from '../../pieces/buttons.tsx';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';
import { INK } from '../../pieces/question/cells.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;
const WIDTH = 600;

const RULES = [
  ['Texture/ui/check', '先答对，就向对手扔火球'],
  ['Texture/ui/cross', '一题答错两次，闪电打中自己'],
  ['Texture/school/alarm-clock', '时间到，闪电打中两个人'],
  ['Texture/ui/star', '赢一场加一颗星，输一场减一颗星'],
] as const;

/** How a battle goes, and the ranks of the ladder from the lowest up. */
export default (
  <node name="PVPExplainPopup">
    <PVPExplainPopup />
    <Shade opacity={255} />
    <PopupBody fitScale={0.68}>
      <sprite name="Bg" picture="Texture/ui/panel" width={700} height={1180}>
        <BlockInput />
        <sprite picture="Texture/art/ribbon" width={460} height={104} y={586}>
          <label text="段位说明" size={54} color="#ffffff" y={9} />
        </sprite>
        <node name="ScrollView" width={WIDTH} height={1010} y={-18}>
          <ScrollView content={ref('view/Root')} />
          <node name="view" width={WIDTH} height={1010}>
            {all}
            <Mask />
            <layout
              name="Root"
              type="column"
              resize="container"
              width={WIDTH}
              spacingY={14}
              paddingTop={10}
              paddingBottom={24}
            >
              {RULES.map(([picture, text]) => (
                <node width={WIDTH} height={74}>
                  <sprite picture={picture} width={56} height={56} x={-262} />
                  <label text={text} size={36} color={INK.given} anchorX={0} x={-218} />
                </node>
              ))}
              {BigDanIndex.map((rank, i) => {
                const [name, levels] = ranks[i]!;
                return (
                  <sprite picture="Texture/ui/row" width={WIDTH} height={132}>
                    <sprite picture={rankIcon(rank)} width={116} height={116} x={-230} y={4} />
                    <label text={name} size={42} color={INK.given} anchorX={0} x={-156} y={5} />
                    <sprite picture="Texture/ui/star" width={54} height={54} x={112} y={6} />
                    <label
                      text={levels ? `${levels}级 × ${levels}` : '无上限'}
                      size={36}
                      color="#9b8672"
                      anchorX={0}
                      x={146}
                      y={4}
                    />
                  </sprite>
                );
              })}
            </layout>
          </node>
        </node>
        <CloseButton name="Btn_Close" />
      </sprite>
    </PopupBody>
  </node>
);

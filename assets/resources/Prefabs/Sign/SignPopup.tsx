import { Align, Button, handler, Label, type NodeProps, Prefab, ref } from '#engine';
import { SignPopup } from '#script/activity/signIn/SignPopup';
import { CommonGold } from '#script/user/widgets/CommonGold';
import { CloseButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel } from '../pieces/panels.tsx';
import { Showcase } from '../pieces/popups.tsx';

const CELL = { width: 148, height: 184 };
const BIG = { ...CELL, width: 310 };
const PITCH = 162;
const DAYS = 7;

/** A day: golden when its coins can be fetched now. The last one is worth most. */
function SignItem({ isBig, ...place }: NodeProps & { isBig: boolean }) {
  const size = isBig ? BIG : CELL;
  return (
    <node {...size} {...place}>
      <node name="content">
        <sprite name="bg_locked" picture="Texture/activity/task-open" {...size} />
        <sprite name="bg_getting" picture="Texture/activity/task-claim" {...size} active={false} />
        <label name="day" size={32} color="#8a6a45" y={64} />
        {isBig && [-52, 52].map((x) => <sprite picture="Texture/ui/coin" x={x} y={-2} scale={0.86} />)}
        <sprite name="gold" picture="Texture/ui/coin" y={isBig ? 8 : 4} scale={isBig ? 1.12 : 0.96} />
        <label name="count" size={34} y={-58} />
      </node>
      <node name="gotMask" active={false}>
        <sprite picture="Texture/activity/task-done" {...size} opacity={165} />
        <sprite picture="Texture/ui/check" y={2} scale={0.95} />
      </node>
    </node>
  );
}

/** What all days together bring: it shines when it can be fetched. */
const extraItem = (
  <node name="SignExtraItem" width={150} height={130}>
    <node name="root">
      <sprite name="light" picture="Texture/ui/burst" scale={0.66} />
      <sprite name="bg" picture="Texture/activity/task-open" width={150} height={120} />
      <sprite name="gold" picture="Texture/ui/coin" y={18} scale={0.82} />
      <sprite name="gotmask" picture="Texture/ui/check" x={44} y={34} scale={0.7} />
    </node>
    <label name="count" size={30} y={-33} />
  </node>
);

const PANEL = 'fit/Body/Panel';

export default (
  <node name="SignPopup">
    <SignPopup
      signInfoListContainerNode={ref(`${PANEL}/signInfoListContainerNode`)}
      extraDayCount={ref(`${PANEL}/extraGold/Days/extraDayCount`, Label)}
      extraTotalDayCount={ref(`${PANEL}/extraGold/extraTotalDayCount`, Label)}
      extraAwardItem={new Prefab('SignExtraItem', extraItem)}
      extraAwardNode={ref(`${PANEL}/extraGold/extraAwardNode`)}
      extraAwardBgSpriteFrame={['Texture/activity/task-claim', 'Texture/activity/task-open']}
      goldAnimStartNode={ref('goldAnimStartNode')}
      extraGoldAnimStartNode={ref(`${PANEL}/extraGold/extraGoldAnimStartNode`)}
      goldAnimEndNode={ref('Purse/goldAnimEndNode')}
      signBtn={ref(`${PANEL}/signBtn`, Button)}
    />
    <Showcase y={-30} fitScale={0.8}>
      <node name="Body">
        <sprite picture="Texture/ui/burst" scale={2.2} y={400} />
        <figure source="Figures/mascot" animation="idle" x={-20} y={366} />
        <sprite picture="Texture/ui/coin" x={118} y={410} scale={1.15} angle={-12} />
        <sprite picture="Texture/ui/coin" x={188} y={400} scale={0.86} angle={14} />
        <Panel width={716} height={940} y={-90}>
          <label text="签到" size={60} y={394} />
          <node name="signInfoListContainerNode" y={170}>
            {Array.from({ length: DAYS }, (_, i) => (
              <SignItem
                name={`SignItem${i + 1}`}
                isBig={i === DAYS - 1}
                x={i === DAYS - 1 ? PITCH : ((i % 4) - 1.5) * PITCH}
                y={i < 4 ? 84 : -112}
              />
            ))}
          </node>
          <sprite name="extraGold" picture="Texture/ui/field-sunk" width={640} height={170} y={-152}>
            <Button handlers={[handler('/', SignPopup, 'onTapExtraAward')]} />
            <node name="Days" x={-172} y={32}>
              <label text="累计签到" size={34} x={-60} color="#8a6a45" />
              <label name="extraDayCount" text="0" size={50} x={42} color="#f0872a" />
              <label text="天" size={34} x={86} color="#8a6a45" />
            </node>
            <label
              name="extraTotalDayCount"
              size={28}
              color="#a5865f"
              align="left"
              anchorX={0}
              x={-299}
              y={-32}
            />
            <layout name="extraAwardNode" type="row" resize="container" spacingX={8} x={220} />
            <node name="extraGoldAnimStartNode" x={220} />
          </sprite>
          <GreenButton
            name="signBtn"
            text="签到"
            size={50}
            width={380}
            height={124}
            y={-340}
            handlers={[handler('/', SignPopup, 'onTapSign')]}
          />
          <CloseButton name="closeBtn" handlers={[handler('/', SignPopup, 'onTapClose')]} />
        </Panel>
      </node>
    </Showcase>
    <sprite name="Purse" picture="Texture/ui/pill" width={212} height={96}>
      <Align top={44} right={16} />
      <CommonGold labelGold={ref('Label', Label)} reffer="SignPopup" />
      <sprite name="goldAnimEndNode" picture="Texture/ui/coin" x={-62} y={4} scale={0.84} />
      <label name="Label" size={44} width={120} height={60} shrink x={34} y={3} />
    </sprite>
    <node name="goldAnimStartNode" />
  </node>
);

import { Align, type NodeProps, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { Counter } from '../../assets/resources/Prefabs/pieces/bars.tsx';
import { GreenButton, TileButton } from '../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Panel, Shade } from '../../assets/resources/Prefabs/pieces/panels.tsx';

const NUMBERS = ['一', '二', '三', '四', '五', '六', '七'];
const COINS = [5, 5, 10, 10, 15, 15, 30];

/** A day: golden when its coins can be fetched now. */
function SignItem({
  nth,
  today,
  big = false,
  ...place
}: NodeProps & { nth: number; today: number; big?: boolean }) {
  const width = big ? 310 : 148;
  const [got, now] = [nth < today, nth === today];
  return (
    <node name={`SignItem${nth + 1}`} width={width} height={184} {...place}>
      <node name="content">
        <sprite
          name="bg_locked"
          picture="Texture/activity/task-open"
          width={width}
          height={184}
          active={!now}
        />
        <sprite
          name="bg_getting"
          picture="Texture/activity/task-claim"
          width={width}
          height={184}
          active={now}
        />
        <label name="day" text={`第${NUMBERS[nth]}天`} size={32} color={now ? '#b06a12' : '#8a6a45'} y={64} />
        {big && <sprite picture="Texture/ui/coin" x={-52} y={-2} scale={0.86} />}
        {big && <sprite picture="Texture/ui/coin" x={52} y={-2} scale={0.86} />}
        <sprite name="gold" picture="Texture/ui/coin" y={big ? 8 : 4} scale={big ? 1.12 : 0.96} />
        <label name="count" text={`X${COINS[nth]}`} size={34} y={-58} />
      </node>
      <node name="gotMask" active={got}>
        <sprite picture="Texture/activity/task-done" width={width} height={184} opacity={165} />
        <sprite picture="Texture/ui/check" y={2} scale={0.95} />
      </node>
    </node>
  );
}

/** What all days together bring: it shines when it can be fetched. */
function ExtraItem({ count }: { count: number }) {
  return (
    <node name="SignExtraItem" width={150} height={130}>
      <node name="root">
        <sprite name="light" picture="Texture/ui/burst" scale={0.66} />
        <sprite name="bg" picture="Texture/activity/task-claim" width={150} height={120} />
        <sprite name="gold" picture="Texture/ui/coin" y={18} scale={0.82} />
      </node>
      <label name="count" text={`X${count}`} size={30} y={-33} />
    </node>
  );
}

/** Coins for each day on which the child comes back. */
export function SignIn({ today, days }: { today: number; days: number }) {
  return (
    <node name="SignPopup">
      <Align left={0} right={0} top={0} bottom={0} />
      <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.8} />
      <Shade />
      <node name="fit" y={-30}>
        <sprite picture="Texture/ui/burst" scale={2.2} y={400} />
        <figure source="Figures/mascot" animation="idle" x={-20} y={366} />
        <sprite picture="Texture/ui/coin" x={118} y={410} scale={1.15} angle={-12} />
        <sprite picture="Texture/ui/coin" x={188} y={400} scale={0.86} angle={14} />
        <Panel width={716} height={940} y={-90}>
          <label name="Title" text="签到" size={60} y={394} />
          <node name="signInfoListContainerNode" y={170}>
            {Array.from({ length: days }, (_, i) => (
              <SignItem
                nth={i}
                today={today}
                big={i === 6}
                x={i === 6 ? 162 : ((i % 4) - 1.5) * 162}
                y={i < 4 ? 84 : -112}
              />
            ))}
          </node>
          <sprite name="extraGold" picture="Texture/ui/field-sunk" width={640} height={170} y={-152}>
            <node x={-172} y={32}>
              <label text="累计签到" size={34} x={-60} color="#8a6a45" />
              <label name="extraDayCount" text={String(today)} size={50} x={42} color="#f0872a" />
              <label text="天" size={34} x={86} color="#8a6a45" />
            </node>
            <label
              name="extraTotalDayCount"
              text="签到7天可获得以下奖励"
              size={28}
              color="#a5865f"
              align="left"
              anchorX={0}
              x={-299}
              y={-32}
            />
            <node name="extraAwardNode" x={220}>
              <ExtraItem count={50} />
            </node>
          </sprite>
          <GreenButton name="signBtn" text="签到" size={50} width={380} height={124} y={-340} />
        </Panel>
        <TileButton name="closeBtn" sign="close" x={306} y={394} />
      </node>
      <Counter name="goldAnimEndNode" picture="Texture/ui/coin" text="1280">
        <Align top={48} right={16} />
      </Counter>
    </node>
  );
}

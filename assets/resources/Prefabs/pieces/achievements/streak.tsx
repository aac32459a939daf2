import { Label, type NodeProps, ref, Sprite } from '#engine';
import { FlamePopupDayItem } from '#script/rewards/streak/FlamePopupDayItem';
import { Panel } from '../panels.tsx';

const STEP = 94;
const WEEK = [0, 1, 2, 3, 4, 5, 6];

/** "Lit the flame N days in a row", as one line. */
export function StreakTitle(place: NodeProps) {
  const edge = { outlineWidth: 8, outlineColor: '#8a3b12' };
  return (
    <layout type="row" resize="container" spacingX={14} name="Title" {...place}>
      <label text="连续" size={56} color="#ffffff" {...edge} />
      <label name="titleDay" size={104} color="#ffd64a" {...edge} />
      <label text="点燃火苗" size={56} color="#ffffff" {...edge} />
    </layout>
  );
}

/** From Sunday to Saturday. */
export function Week(place: NodeProps) {
  return (
    <node name="dayItemsNode" {...place}>
      <Panel width={704} height={206}>
        {WEEK.map((day) => (
          <node name={`Day${day}`} width={STEP} height={150} x={(day - 3) * STEP} y={6}>
            <FlamePopupDayItem
              dayLabel={ref('dayLabel', Label)}
              flame={ref('flame', Sprite)}
              flameImgBurning="Texture/flame/day-burning"
              flameImgExtinguished="Texture/flame/day-out"
              flameImgNone="Texture/flame/day-none"
              date={day}
            />
            <label name="dayLabel" size={36} color="#a5743e" y={48} />
            <sprite name="flame" picture="Texture/flame/day-none" width={80} height={80} y={-22} />
          </node>
        ))}
      </Panel>
    </node>
  );
}

export const dayItems = WEEK.map((day) => ref(`fit/Body/dayItemsNode/Panel/Day${day}`, FlamePopupDayItem));

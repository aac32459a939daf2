import type { Children, NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Panel } from '../panels.tsx';

type Day = 'burning' | 'out' | 'none';

const WEEK = ['日', '一', '二', '三', '四', '五', '六'];
const STEP = 94;

/** "Lit the flame N days in a row", as one line. */
export function StreakTitle({ days, ...place }: NodeProps & { days: string }) {
  const edge = { outlineWidth: 8, outlineColor: '#8a3b12' };
  return (
    <layout type="row" resize="container" spacingX={14} name="Title" {...place}>
      <label text="连续" size={56} color="#ffffff" {...edge} />
      <label name="titleDay" text={days} size={104} color="#ffd64a" {...edge} />
      <label text="点燃火苗" size={56} color="#ffffff" {...edge} />
    </layout>
  );
}

export function DayItem({ day, text, ...place }: NodeProps & { day: Day; text: string }) {
  return (
    <node name="FlamePopupDayItem" width={STEP} height={150} {...place}>
      <label name="dayLabel" text={text} size={36} color="#a5743e" y={48} />
      <sprite
        name="flame"
        picture={`Texture/flame/day-${day}` as PicturePath}
        width={80}
        height={80}
        y={-22}
      />
    </node>
  );
}

/** From Sunday to Saturday. */
export function Week({ days, ...place }: NodeProps & { days: readonly Day[] }) {
  return (
    <node name="dayItemsNode" {...place}>
      <Panel width={704} height={206}>
        {WEEK.map((text, i) => (
          <DayItem text={text} day={days[i] ?? 'none'} x={(i - 3) * STEP} y={6} />
        ))}
      </Panel>
    </node>
  );
}

/** The big flame on its hearth. */
export function Hearth({
  animation,
  children,
  ...place
}: NodeProps & { animation: string; children?: Children }) {
  return (
    <node name="Hearth" {...place}>
      <sprite picture="Texture/flame/hearth" y={-26} />
      <figure name="flameSke" source="Figures/flame" animation={animation} scale={1.75} y={14} />
      {children}
    </node>
  );
}

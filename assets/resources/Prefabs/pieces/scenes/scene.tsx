import { Align, type Children, Cover, type NodeProps } from '#engine';
import { SceneFit } from '#script/question/frame/level/SceneFit';

/** Distance from the upper edge of the ground on which the bean stands and says the task; on every screen. */
export const GROUND = 318;

/** The root of a view that fills the screen. `land` is the landscape; what children hold is smaller on tablets. */
export function Scene({
  name,
  view,
  land,
  above,
  children,
}: {
  name: string;
  /** The view, with `contentNode={ref('Content')}`. */
  view: Children;
  land: Children;
  /** In front of everything, in its own size on tablets: a keypad, a story. */
  above?: Children;
  children: Children;
}) {
  return (
    <node name={name}>
      {view}
      <Align left={0} right={0} top={0} bottom={0} />
      <node name="Land">
        <Align left={0} right={0} top={0} bottom={0} />
        {land}
      </node>
      <node name="Content">
        <Align left={0} right={0} top={0} bottom={0} />
        {children}
      </node>
      {above}
    </node>
  );
}

/** Hills in the sun, from behind the bean down to the screen's lower edge. */
export function Hills({ top = GROUND - 76 }: { top?: number }) {
  return (
    <sprite name="Hills" picture="Texture/farm-land/meadow">
      <Align top={top} />
    </sprite>
  );
}

/** Hides the hills that stand behind questions on a sheet. */
export function Sky() {
  return (
    <sprite name="Sky" picture="Texture/backdrop/sky" type="simple">
      <Align left={0} right={0} top={0} bottom={0} />
      <Cover />
    </sprite>
  );
}

/** What lies ready for the child's hands, along the lower edge of a scene. */
export function SceneTray({
  height,
  children,
  ...place
}: NodeProps & { height: number; children: Children }) {
  return (
    <sprite name="Tray" picture="Texture/ui/tray-keys" height={height} blocksTouch {...place}>
      <Align left={0} right={0} bottom={0} />
      {children}
    </sprite>
  );
}

/** What a scene plays with, around its middle, as large as there is room between the bean and `below`. */
export function Playground({
  width,
  height,
  below = 20,
  children,
}: {
  width: number;
  height: number;
  below?: number;
  children: Children;
}) {
  return (
    <node name="Playground">
      <SceneFit
        top={GROUND + 8}
        bottom={below}
        above={height / 2}
        below={height / 2}
        width={width + 20}
        largest={1.2}
      />
      {children}
    </node>
  );
}

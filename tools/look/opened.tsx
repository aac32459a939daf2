import { Align, Component, type ComponentType, type Element, Prefab } from '#engine';

/** Popups above each other; the last one as its opener fills it. */
export function opened<T extends Component>(
  popups: readonly Element[],
  type: ComponentType<T>,
  fill: (view: T) => void,
): Element {
  class Opener extends Component {
    protected override onLoad(): void {
      const views = popups.map((popup) => this.node.addChild(new Prefab('Look', popup).instantiate()));
      fill(views.at(-1)!.getComponent(type)!);
    }
  }
  return (
    <node name="Look">
      <Align left={0} right={0} top={0} bottom={0} />
      <Opener />
    </node>
  );
}

import { Align, type Children, Component } from '#engine';
import type { PopupBaseView } from '#script/app/popups/PopupBaseView';
import { PopupManager } from '#script/app/popups/PopupManager';

interface Opening<T extends PopupBaseView> {
  path: string;
  view: string;
  /** What it lies over. */
  below: Children;
  /** What it needs to know first. */
  before?(): unknown;
  fill?(view: T): unknown;
}

class Open extends Component {
  opening!: Opening<PopupBaseView>;

  protected override async start(): Promise<void> {
    const { path, view, before, fill } = this.opening;
    await before?.();
    PopupManager.Instance.Popup(path, view, (shown) => shown && fill?.(shown));
  }
}

/** The real popup, filled, above what a child would see below it. */
export const popup = <T extends PopupBaseView>(opening: Opening<T>) => (
  <node name="Look">
    <Align left={0} right={0} top={0} bottom={0} />
    {opening.below}
    <Open opening={opening as unknown as Opening<PopupBaseView>} />
  </node>
);

import { director } from '#engine';
import { after } from '#engine/core/wait';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Singleton } from '../../data/Singleton.ts';
import type { LayerInterface } from './LayerInterface.ts';
import type { LayerManager } from './LayerManager.ts';
import { QueueLayerManager } from './QueueLayerManager.ts';
import { SingleLayerManager } from './SingleLayerManager.ts';
import { StackLayerManager } from './StackLayerManager.ts';
import { UIIndex } from './UIIndex.ts';

/** Keeps the views of all popups in their layers. Screens open popups through `PopupManager`. */
export class UIManager extends Singleton {
  /** Raised on the event hub after every request to close something. */
  static readonly EventType = { OnViewClose: 'OnViewClose' } as const;

  static get Instance(): UIManager {
    return UIManager.GetInstance(UIManager);
  }

  readonly managers: LayerManager[] = [];
  /** For what opens by itself: it waits until nothing else lies over the map. */
  readonly queue = new QueueLayerManager(100, () => !this.hasPage());

  constructor() {
    super();
    const { queue } = this;
    const network = new QueueLayerManager(400);
    this.setManager(UIIndex.QUEUE, queue);
    this.setManager(UIIndex.STACK, new StackLayerManager(200));
    this.setManager(UIIndex.SINGLE, new SingleLayerManager(300));
    this.setManager(UIIndex.NETWORK, network);
    // Popups go with their scene, also those that wait for their turn; a question about the network goes on.
    director.events.on('before-scene-launch', () => {
      for (const layer of this.managers) if (layer !== network) layer.clear();
      network.leaveScene();
    });
    director.events.on('scene-launched', () => network.enterScene());
  }

  setManager(kind: UIIndex, layer: LayerManager): void {
    this.managers[kind] = layer;
  }

  pushView(view: LayerInterface | null | undefined, kind: UIIndex): void {
    if (!view) return;
    const layer = this.managers[kind];
    if (!layer) {
      console.log(' manager is null ', view);
      return;
    }
    view.setUIIndex(kind);
    layer.pushView(view);
  }

  /** Without a view the topmost layer that holds something lets its top go. */
  popView(view?: LayerInterface): void {
    if (view) this.managers[view.getUIIndex()]?.popView(view);
    else this.fromTheTop().some((layer) => layer.popView());
    this.letQueueGoOn();
    eventCenter.emit(UIManager.EventType.OnViewClose);
  }

  /** Also the views that wait. */
  setVisible(kind: UIIndex, visible: boolean): void {
    this.managers[kind]?.setVisible(visible);
  }

  clearLayerView(kind: UIIndex): void {
    const layer = this.managers[kind];
    if (layer?.canPop()) layer.clear();
    this.letQueueGoOn();
  }

  clearAllLayerView(): void {
    for (const layer of this.fromTheTop()) layer.clear();
    this.letQueueGoOn();
  }

  clearRestInListView(kind: UIIndex): void {
    this.managers[kind]?.clearRestInListView();
  }

  /** Views that wait count too. */
  getOpenUICount(): number {
    return this.fromTheTop().reduce((sum, layer) => sum + layer.count(), 0);
  }

  /** Closes, in each layer, the first view whose node has that name. */
  removeView(name: string): void {
    for (const layer of this.managers) layer.remove(name);
  }

  private hasPage(): boolean {
    return [UIIndex.STACK, UIIndex.SINGLE].some((kind) => this.managers[kind]!.count() > 0);
  }

  /** A frame later: whoever closes a popup may open another. */
  private letQueueGoOn(): void {
    after(0, () => this.queue.goOn());
  }

  /** Views that wait count too. */
  hasView(name: string): boolean {
    return this.managers.some((layer) => layer.hasView(name));
  }

  /** Those that can pop and hold something. */
  private fromTheTop(): LayerManager[] {
    return this.managers.filter((layer) => layer.canPop() && layer.count() > 0).reverse();
  }
}

Object.assign(globalThis, { UIManager });

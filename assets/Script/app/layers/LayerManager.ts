import { Align, director, type Node, touches } from '#engine';
import { attempt } from '#engine/core/attempt';
import '../views/EngineExtension.ts';
import type { LayerInterface } from './LayerInterface.ts';

/** The node above the scene that holds every popup, as large as the screen. Null in a scene without a Canvas. */
export function popupLayer(): Node | null {
  const layer = director.canvas?.getOrAddChildByName('PopupLayer');
  if (!layer) return null;
  const align = layer.getOrAddComponent(Align);
  Object.assign(align, { left: 0, right: 0, top: 0, bottom: 0 });
  align.updateAlignment();
  return layer;
}

/** Puts a node above all popups on screen, but for a question about the network: any of them may wait for its answer. */
export function addPopup(node: Node): Node | null {
  const layer = popupLayer();
  layer?.addChild(node);
  const question = layer?.children.findLast((each) => each.getComponent('NetworkPopupScript'));
  if (question) question.siblingIndex = -1;
  return layer;
}

/** Of the nodes on the canvas, this one is drawn above all but the popups. */
export function placeBelowPopups(node: Node): void {
  node.siblingIndex = -1;
  const layer = node.parent?.getChildByName('PopupLayer');
  if (layer) node.siblingIndex = layer.siblingIndex;
}

/** What the overlay of a scene switch waits for may be the answer to a popup. Toasts stay on top. */
function riseAboveOverlay(layer: Node): void {
  const overlay = layer.parent?.children.findLast((node) => node.getComponent('LoadingView'));
  if (overlay && overlay.siblingIndex > layer.siblingIndex) layer.siblingIndex = overlay.siblingIndex;
}

/** One kind of popups. A view leaves the list before it exits, so whatever its callbacks do finds the list in order. */
export abstract class LayerManager {
  protected list: LayerInterface[] = [];
  /** The popup layer on which a view was last shown. */
  protected root: Node | null = null;
  private readonly shown = new WeakSet<LayerInterface>();

  constructor(
    private zOrder = 1,
    private readonly popFlag = true,
  ) {}

  abstract pushView(view: LayerInterface): void;
  /** Without a view the one on top goes. True when it removed something. */
  abstract popView(view?: LayerInterface): boolean;

  setZOrder(order: number): void {
    this.zOrder = order;
  }

  getZOrder(): number {
    return this.zOrder;
  }

  /** False: never cleared, popped or counted. */
  canPop(): boolean {
    return this.popFlag;
  }

  count(): number {
    return this.list.length;
  }

  /** Puts the view on screen above all others, then runs its init callback. */
  show(view: LayerInterface): void {
    console.debug(`LayerManager show view ${view.getName()}`);
    this.shown.add(view);
    view.setOrder(this.zOrder);
    this.root = addPopup(view.getNode());
    if (this.root) riseAboveOverlay(this.root);
    touches.coverBy(view.getNode());
    attempt(view, 'PopCallBack', () => view.PopCallBack?.(view as never));
  }

  setVisible(visible: boolean): void {
    for (const view of this.list) view.setVisible(visible);
  }

  /** Whether a view of the same class is here. */
  has(view: LayerInterface): boolean {
    return this.list.some((other) => other.constructor.name === view.constructor.name);
  }

  hasView(name: string): boolean {
    return this.list.some((view) => view.getName() === name);
  }

  removeView(view: LayerInterface): boolean {
    const index = this.list.indexOf(view);
    if (index < 0) return false;
    this.list.splice(index, 1);
    this.end(view);
    return true;
  }

  clear(): void {
    for (const view of this.list.splice(0)) this.end(view);
  }

  popAll(): void {
    for (let view = this.list.pop(); view; view = this.list.pop()) this.end(view);
  }

  /** Only the first view stays. */
  clearRestInListView(): void {
    for (const view of this.list.splice(1)) this.end(view);
  }

  /** Closes the first view of that name. */
  remove(name: string): void {
    this.list.find((view) => view.getName() === name)?.close();
  }

  /** There is one already. Whoever asked for this view hears that it won't come. */
  protected discard(view: LayerInterface): void {
    this.tellUnshown(view);
    view.getNode().destroy();
  }

  private end(view: LayerInterface): void {
    if (!this.shown.has(view)) this.tellUnshown(view);
    attempt(view, 'exit', () => view.exit());
  }

  private tellUnshown(view: LayerInterface): void {
    attempt(view, 'PopCallBack', () => view.PopCallBack?.(undefined));
  }
}

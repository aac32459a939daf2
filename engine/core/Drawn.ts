import type { Container } from 'pixi.js';
import { display } from '../display.ts';
import { Place } from './Place.ts';

/** What a component draws for its node: sprites, labels, drawings. A node has at most one. */
export interface Drawing {
  /** Makes the display object, with the node's origin at its own; null where nothing can be drawn. */
  createBody(): Container | null;
  /** How far the body is stretched to fill the node, beside the node's own scale. */
  readonly stretchX: number;
  readonly stretchY: number;
  /** A drawing that is switched off stays, unseen. */
  readonly enabled: boolean;
  /** The node's size or anchor changed. */
  refit(): void;
}

/**
 * What is seen of a node. The display object is made when the node first becomes active; without a display everything
 * else works the same.
 */
export abstract class Drawn extends Place {
  protected _drawing: Drawing | null = null;

  private _body: Container | null = null;
  private _mask: Container | null = null;
  private _zoom = 1;

  abstract override get parent(): Drawn | null;
  abstract readonly children: readonly Drawn[];
  abstract name: string;

  /** @internal The display object, where there is one. */
  get _display(): Container | null {
    return this._view;
  }

  /** @internal The drawn body of the node's own drawing. */
  get _drawn(): Container | null {
    return this._body;
  }

  /** @internal What this drawing draws, if it is the node's own and there is a display. */
  _drawnBy(drawing: Drawing): Container | null {
    return this._drawing === drawing ? this._body : null;
  }

  /** @internal Draws with this from now on; the same one again is drawn anew. */
  _draw(drawing: Drawing | null): void {
    if (drawing && this._drawing && this._drawing !== drawing) {
      console.error(`"${this.name}" already draws something: one drawing component a node`);
      return;
    }
    this._drawing = drawing;
    if (!this._view) return;
    if (this._body) {
      this._box();
      this._body!.destroy({ children: true });
      this._body = null;
    }
    if (!drawing) return;
    this._box();
    this._body = this._makeBody();
    if (this._body) this._view.addChildAt(this._body, this._mask ? 1 : 0);
    this._fitView();
  }

  /** @internal Nothing is drawn any more, and another drawing may take the place at once. */
  _undraw(drawing: Drawing): void {
    if (this._drawing === drawing) this._draw(null);
  }

  /** @internal Clips the node and all below it to the shape. */
  _clip(shape: Container | null): void {
    const view = this._makeView();
    if (!view) return;
    this._box();
    if (this._mask) {
      this._view!.mask = null;
      this._mask.destroy({ children: true });
    }
    this._mask = shape;
    if (!shape) return;
    this._view!.addChildAt(shape, 0);
    // Of a picture what is visible counts, not how red it is.
    this._view!.setMask({ mask: shape, channel: 'alpha' });
  }

  /** @internal Draws the node larger or smaller than it is; nothing else notices. */
  _drawAt(zoom: number): void {
    this._zoom = zoom;
    this._fitView();
  }

  /** @internal Applies the scale and the drawing's stretch. */
  _fitView(): void {
    const view = this._view;
    if (!view) return;
    const drawing = this._drawing;
    const x = this._scaleX * this._zoom;
    const y = this._scaleY * this._zoom;
    if (!drawing || !this._body) view.scale.set(x, y);
    else if (this._body === view) view.scale.set(x * drawing.stretchX, y * drawing.stretchY);
    else {
      view.scale.set(x, y);
      this._body.scale.set(drawing.stretchX, drawing.stretchY);
    }
  }

  /** A leaf is drawn by one display object; a node with children or a mask gets a container around its body. */
  protected _makeView(): Container | null {
    if (this._view || !display.pixi) return this._view;
    this._body = this._makeBody();
    this._view = this._body ?? new display.pixi.Container();
    if (this._body && (this.children.length > 0 || this._mask)) this._box();
    this._placeView();
    this.parent?._insertView(this);
    for (const child of this.children) if (child._view) this._insertView(child);
    return this._view;
  }

  private _makeBody(): Container | null {
    const body = this._drawing?.createBody() ?? null;
    if (body && !this._drawing!.enabled) body.renderable = false;
    return body;
  }

  protected _destroyView(): void {
    this._view?.destroy({ children: true });
    this._dropView();
  }

  private _dropView(): void {
    this._view = null;
    this._body = null;
    this._mask = null;
    for (const child of this.children) child._dropView();
  }

  /** Puts a container around a body that stood alone. */
  private _box(): void {
    const body = this._body;
    if (!body || body !== this._view || !display.pixi) return;
    const view = new display.pixi.Container();
    const outer = body.parent;
    if (outer) outer.replaceChild(body, view);
    body.position.set(0, 0);
    body.rotation = 0;
    body.alpha = 1;
    body.visible = true;
    view.addChild(body);
    // It took the body's place as a matrix, in which a mirrored one is turned.
    view.rotation = 0;
    this._view = view;
    this._placeView();
  }

  /** Puts a child's display object where its place among the siblings is. */
  protected _insertView(child: Drawn): void {
    if (!this._view) return;
    this._box();
    const view = this._view;
    const childView = child._view!;
    if (this.children[this.children.length - 1] === child) {
      view.addChild(childView);
      return;
    }
    if (childView.parent === view) view.removeChild(childView);
    let index = (this._mask ? 1 : 0) + (this._body ? 1 : 0);
    for (const sibling of this.children) {
      if (sibling === child) break;
      if (sibling._view) index++;
    }
    view.addChildAt(childView, index);
  }
}

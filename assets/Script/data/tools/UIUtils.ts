import { contains, intersects, Layout, type Node, type Point } from '#engine';
import { CommonTools } from './CommonTools.ts';
import { DashFrame, type FrameArea } from './DashFrame.ts';
import { Utils } from './Utils.ts';

/** Places that are tried for each child before an overlap is accepted. */
const TRIES = 49;

/** Fits and places the elements of question screens. */
export class UIUtils {
  /** Makes the layout's node as large as its children, its own origin and the paddings, and gives that size. */
  static fitLayout(layout?: Layout | null): { width: number; height: number } | undefined {
    if (!layout) return undefined;
    layout.updateLayout();
    const boxes = validChildren(layout.node).map((child) => child.boxInParent);
    return enclose(layout, {
      left: Math.min(0, ...boxes.map((box) => box.x)),
      right: Math.max(0, ...boxes.map((box) => box.x + box.width)),
      bottom: Math.min(0, ...boxes.map((box) => box.y)),
      top: Math.max(0, ...boxes.map((box) => box.y + box.height)),
    });
  }

  /** As `fitLayout`, but without the origin, and by the children's sizes before scale and turn. */
  static fitLayout2(layout?: Layout | null): void {
    if (!layout) return;
    layout.updateLayout();
    const children = validChildren(layout.node);
    if (!children.length) return;
    enclose(layout, {
      left: Math.min(...children.map((child) => child.x + child.box.x)),
      right: Math.max(...children.map((child) => child.x + child.box.x + child.width)),
      bottom: Math.min(...children.map((child) => child.y + child.box.y)),
      top: Math.max(...children.map((child) => child.y + child.box.y + child.height)),
    });
  }

  /** Scatters the children over the node, apart from each other as far as there is room. */
  static randomLayout(node?: Node | null): void {
    if (!node) return;
    stopArranging(node);
    const { x, y, width, height } = node.box;
    const tools = CommonTools.Instance;
    const children = validChildren(node);
    children.forEach((child, i) => {
      const placed = children.slice(0, i);
      for (let left = TRIES; left > 0; left--) {
        child.setPosition(tools.randomNum(x, x + width), tools.randomNum(y, y + height));
        if (!placed.some((other) => UIUtils.intersect(child, other))) break;
      }
    });
  }

  /** Shuffles the caller's list of places and gives each child the one at its own index. */
  static randomLayout2(randomArray: Point[], node?: Node | null): void {
    if (!node) return;
    const children = validChildren(node);
    if (!children.length) return;
    stopArranging(node);
    Utils.shuffleArray(randomArray);
    children.forEach((child, i) => {
      const place = randomArray[i];
      if (place) child.position = place;
    });
  }

  /** Whether two siblings overlap. */
  static intersect(node?: Node | null, other?: Node | null): boolean {
    return !!node && !!other && intersects(node.boxInParent, other.boxInParent);
  }

  /** Whether the upright box around the node holds a point of the world, its edges included. */
  static nodeContainsPos(node: Node | null | undefined, worldPos: Point): boolean {
    return !!node?.isValid && contains(node.boxInWorld, worldPos.x, worldPos.y);
  }

  /** A dashed frame around the node, or around an area of it. */
  static drawDashFrame(node: Node, area?: FrameArea): void {
    node.getOrAddComponent(DashFrame).drawFrame(area);
  }

  /** The point at `t`, 0 to 1, of the curve from `p0` by the control point `cp` to `p1`. */
  static bezier2CP(t: number, p0: Point, cp: Point, p1: Point): Point {
    const at = (a: number, b: number, c: number) => (1 - t) ** 2 * a + 2 * t * (1 - t) * b + t ** 2 * c;
    return { x: at(p0.x, cp.x, p1.x), y: at(p0.y, cp.y, p1.y) };
  }
}

/** Those that are about to be destroyed take no room. */
function validChildren(node: Node): Node[] {
  return node.children.filter((child) => child.isValid);
}

function enclose(layout: Layout, edges: Record<'left' | 'right' | 'bottom' | 'top', number>) {
  const width = edges.right - edges.left + layout.paddingLeft + layout.paddingRight;
  const height = edges.top - edges.bottom + layout.paddingTop + layout.paddingBottom;
  layout.node.setSize(width, height);
  return { width, height };
}

function stopArranging(node: Node): void {
  const layout = node.getComponent(Layout);
  if (layout) layout.type = 'none';
}

import type { Component } from '../core/Component.ts';
import { Node } from '../core/Node.ts';
import { type Element, Ref } from './Element.ts';
import { tags } from './tags.ts';

interface Binding {
  component: Component;
  field: string;
  value: unknown;
}

const NODE_PROPS = new Set([
  'name',
  'x',
  'y',
  'scale',
  'scaleX',
  'scaleY',
  'angle',
  'opacity',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'active',
  'shown',
  'touchThrough',
  'blocksTouch',
]);

/** Makes the nodes of an element, not yet in any scene. What can't be bound is told to `complain` and stays null. */
export function build(element: Element, complain: (problem: string) => void = console.error): Node {
  const bindings: Binding[] = [];
  const root = make(element, bindings, complain);
  for (const binding of bindings) bind(binding, root, complain);
  return root;
}

function make(element: Element, bindings: Binding[], complain: (problem: string) => void): Node {
  const tag = element.type as string;
  const node = new Node((element.props.name as string | undefined) ?? tag);
  if (!(tag in tags)) complain(`no tag <${tag}>`);
  const type = tags[tag as keyof typeof tags];
  const component = type ? node.addComponent<Component>(type) : null;
  for (const key in element.props) {
    const value = element.props[key];
    if (value === undefined) continue;
    if (NODE_PROPS.has(key)) (node as unknown as Record<string, unknown>)[key] = value;
    else if (component) assign(component, key, value, bindings);
    else complain(`<${tag} name="${node.name}"> has no "${key}"`);
  }
  for (const child of element.children) {
    if (typeof child.type === 'string') node.addChild(make(child, bindings, complain));
    else attach(node, child, bindings);
  }
  return node;
}

function attach(node: Node, element: Element, bindings: Binding[]): void {
  const component = node.addComponent(element.type as new () => Component);
  for (const key in element.props) {
    const value = element.props[key];
    if (value !== undefined) assign(component, key, value, bindings);
  }
}

function assign(component: Component, field: string, value: unknown, bindings: Binding[]): void {
  if (value instanceof Ref || Array.isArray(value)) bindings.push({ component, field, value });
  else (component as unknown as Record<string, unknown>)[field] = value;
}

function bind({ component, field, value }: Binding, root: Node, complain: (problem: string) => void): void {
  const find = (item: unknown): unknown => {
    if (Array.isArray(item)) return item.map(find);
    if (!(item instanceof Ref)) return item;
    const found = follow(item, component.node, root);
    if (!found) {
      const wanted = item.type ? `${item.type.name} at ` : '';
      complain(
        `${component.constructor.name}.${field} finds no ${wanted}"${item.path}" below "${component.node.name}"`,
      );
      return null;
    }
    return item.make ? item.make(found as never) : found;
  };
  (component as unknown as Record<string, unknown>)[field] = find(value);
}

function follow(ref: Ref, from: Node, root: Node): Node | Component | null {
  const start = ref.path.startsWith('/') ? root : from;
  const path = ref.path.replace(/^\//, '');
  const node = path === '' || path === '.' ? start : start.getChildByName(path);
  return ref.type && node ? node.getComponent(ref.type) : node;
}

import { Handler } from '../controls/Handler.ts';
import { Component } from '../core/Component.ts';
import { type ConcreteComponent, Node } from '../core/Node.ts';

/**
 * A new node as this one is now, with all below it, not yet in any scene. Components take over what a prefab sets;
 * what they keep to themselves, and who listens to the nodes, is not copied.
 */
export function copyNode(node: Node): Node {
  const twins = new Map<unknown, Node | Component>();
  const copy = makeTwin(node, twins);
  const components = [...twins].filter(
    (pair): pair is [Component, Component] => pair[0] instanceof Component,
  );
  for (const [from, to] of components) from._copyTo(to);
  for (const [from, to] of components) bindTwin(from, to, twins);
  // Last, since texts and pictures give their nodes a size.
  for (const [from, to] of twins) if (from instanceof Node) placeTwin(from, to as Node);
  return copy;
}

function makeTwin(node: Node, twins: Map<unknown, Node | Component>): Node {
  const twin = new Node(node.name);
  twins.set(node, twin);
  for (const component of node.components)
    if (component.isValid)
      twins.set(component, twin.addComponent(component.constructor as ConcreteComponent<Component>));
  for (const child of node.children) if (child.isValid) twin.addChild(makeTwin(child, twins));
  return twin;
}

/** Fields that lead to something within the copied tree lead to its copy. */
function bindTwin(from: Component, to: Component, twins: ReadonlyMap<unknown, Node | Component>): void {
  const find = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(find);
    if (value instanceof Handler)
      return new Handler(find(value.target) as Component, value.method, value.data);
    return twins.get(value) ?? value;
  };
  for (const field of from._given) {
    const value = (from as unknown as Record<string, unknown>)[field];
    if (typeof value === 'object') (to as unknown as Record<string, unknown>)[field] = find(value);
  }
}

function placeTwin(from: Node, to: Node): void {
  to.setAnchor(from.anchorX, from.anchorY)
    .setSize(from.width, from.height)
    .setPosition(from.x, from.y)
    .setScale(from.scaleX, from.scaleY);
  const { angle, opacity, active, shown, touchThrough, blocksTouch, overhang } = from;
  Object.assign(to, { angle, opacity, active, shown, touchThrough, blocksTouch, overhang });
}

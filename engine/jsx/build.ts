/*
 * Turns a tree of elements into nodes with components. `make` goes down the tree and boils each
 * element down to a recipe, which is kept for the next build. Plain values are written at once,
 * while refs and lists are put aside in `bindings`. These are looked up after the whole tree
 * stands, since a path may lead to a node that is made later. An unknown tag or a path that leads
 * nowhere is reported and doesn't stop the build.
 */
import type { Component } from '../core/Component.ts';
import { type ConcreteComponent, Node } from '../core/Node.ts';
import { type Element, Ref } from './Element.ts';
import { tags } from './tags.ts';
import { NODE_PROPS } from './types.ts';

interface Binding {
  component: Component;
  field: string;
  value: unknown;
}

const nodeProps = new Set<string>(NODE_PROPS);

/** Makes the nodes of an element, not yet in any scene. What can't be bound is told to `complain` and stays null. */
export function build(element: Element, complain: (problem: string) => void = console.error): Node {
  const bindings: Binding[] = [];
  const root = make(element, bindings, complain);
  for (const binding of bindings) bind(binding, root, complain);
  return root;
}

function make(element: Element, bindings: Binding[], complain: (problem: string) => void): Node {
  const recipe = recipeOf(element);
  const node = new Node(recipe.name);
  if (recipe.problem) complain(recipe.problem);
  const component = recipe.type ? node.addComponent<Component>(recipe.type) : null;
  // The node has its own props, such as its size, before the first field of a component is
  // written.
  for (const { set, value } of recipe.place) set.call(node, value);
  if (component) fill(component, recipe, bindings);
  // A child with a class as its type becomes a component of this very node. Nested fragments are
  // gone by now: `createElement` has put their children in their place.
  for (const child of element.children) {
    if (typeof child.type === 'string') node.addChild(make(child, bindings, complain));
    else fill(node.addComponent(child.type), recipeOf(child), bindings);
  }
  return node;
}

function fill(component: Component, recipe: Recipe, bindings: Binding[]): void {
  // The same array goes to every component built from this element, so it must not be changed in
  // place. `bindTwin` goes through it when a node is copied.
  component._given = recipe.given;
  for (const { set, value } of recipe.fields) set.call(component, value);
  for (const { field, value } of recipe.bound) bindings.push({ component, field, value });
}

type Setter = (this: object, value: unknown) => void;

/** What an element comes down to, worked out once: prefabs are built again and again. */
interface Recipe {
  name: string;
  type: ConcreteComponent | null;
  place: { set: Setter; value: unknown }[];
  fields: { set: Setter; value: unknown }[];
  bound: { field: string; value: unknown }[];
  /** Names of all fields. */
  given: string[];
  problem: string;
}

/**
 * The key is the element object itself, so a change to its props after the first build would go
 * unnoticed.
 */
const recipes = new WeakMap<Element, Recipe>();

function recipeOf(element: Element): Recipe {
  const known = recipes.get(element);
  if (known) return known;
  const isTag = typeof element.type === 'string';
  const tag = element.type as string;
  const type = isTag ? (tags[tag as keyof typeof tags] as ConcreteComponent | null) : element.type;
  const recipe: Recipe = {
    name: tag,
    type: type as ConcreteComponent,
    place: [],
    fields: [],
    bound: [],
    given: [],
    problem: '',
  };
  // The element still becomes a node, with its children but without a component.
  if (isTag && !(tag in tags)) recipe.problem = `no tag <${tag}>`;
  for (const [key, value] of Object.entries(element.props)) {
    // An attribute that is undefined counts as not given: the component keeps its default.
    if (value === undefined) continue;
    if (isTag && key === 'name') recipe.name = value as string;
    else if (isTag && nodeProps.has(key)) recipe.place.push({ set: setterOf(Node, key), value });
    else if (!type) recipe.problem = `<${tag}> has no "${key}"`;
    else {
      recipe.given.push(key);
      // Lists wait as well, because refs may sit inside them. `bind` maps them into new arrays, so
      // each build gets its own; other objects are handed over as they are.
      if (value instanceof Ref || Array.isArray(value)) recipe.bound.push({ field: key, value });
      else recipe.fields.push({ set: setterOf(type as ConcreteComponent, key), value });
    }
  }
  recipes.set(element, recipe);
  return recipe;
}

const setters = new Map<object, Map<string, Setter>>();

/** How a field is written: calling its setter is much faster than looking it up by name each time. */
function setterOf(type: abstract new (...args: never[]) => object, key: string): Setter {
  const own = setters.get(type) ?? new Map<string, Setter>();
  setters.set(type, own);
  let setter = own.get(key);
  if (!setter) {
    setter =
      findSetter(type.prototype, key) ??
      function (this: object, value: unknown) {
        (this as Record<string, unknown>)[key] = value;
      };
    own.set(key, setter);
  }
  return setter;
}

/**
 * Climbs from the class to its bases, so an inherited setter is found too. Null stands for a plain
 * field, such as `value = 0` in a class, which `setterOf` then writes by name.
 */
function findSetter(prototype: object | null, key: string): Setter | null {
  for (let proto = prototype; proto; proto = Object.getPrototypeOf(proto)) {
    const set = Object.getOwnPropertyDescriptor(proto, key)?.set;
    if (set) return set as Setter;
  }
  return null;
}

function bind({ component, field, value }: Binding, root: Node, complain: (problem: string) => void): void {
  const find = (item: unknown): unknown => {
    if (Array.isArray(item)) return item.map(find);
    if (!(item instanceof Ref)) return item;
    const found = follow(item, component.node, root);
    // A node without the wanted component counts as not found too. Within a list the null keeps
    // its place, so the other items keep their index.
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
  // "/" leads to the root itself and "/Title" to Title below the root, while "Title" starts at the
  // component's own node.
  const path = ref.path.replace(/^\//, '');
  const node = path === '' || path === '.' ? start : start.getChildByName(path);
  return ref.type && node ? node.getComponent(ref.type) : node;
}

import { findPicture } from '../assets/pictures.ts';
import type { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import { Figure } from '../figures/Figure.ts';
import type { FigureData } from '../figures/FigureData.ts';
import { Rig } from '../figures/Rig.ts';

/** What is missing in a figure itself: parts, pictures, and what its file promises to those who wait for it. */
export function faultsInFigure({ name, plan, animations, pictures }: FigureData): string[] {
  const faults: string[] = [];
  const known = new Set(new Rig(plan).limbs.map((limb) => limb.name));
  for (const picture of pictures) if (!findPicture(picture)) faults.push(`no picture "${picture}"`);
  for (const [animation, { moves }] of animations)
    for (const [part] of moves) if (!known.has(part)) faults.push(`"${animation}" moves no part "${part}"`);
  for (const [skin, looks] of Object.entries(plan.skins ?? {}))
    for (const part in looks) if (!known.has(part)) faults.push(`skin "${skin}" dresses no part "${part}"`);
  for (const [awaited, events = []] of Object.entries(plan.awaited ?? {})) {
    const animation = animations.get(awaited);
    if (!animation || animation.loop) faults.push(`"${awaited}" never ends`);
    for (const event of events)
      if (!animation?.events.some(([name]) => name === event))
        faults.push(`"${awaited}" has no event "${event}"`);
  }
  return faults.map((fault) => `${name}: ${fault}`);
}

/**
 * Figures, animations and skins that a prefab names, or that the code of its components plays on a bound figure by
 * a written-out name, and that don't exist. All figures must be loaded.
 */
export function faultsInUseOfFigures(root: Node): string[] {
  const faults: string[] = [];
  const check = (user: string, figure: Figure, names: string[]) => {
    for (const name of names)
      if (!figure.data?.animations.has(name)) faults.push(`${user} plays no "${name}" of "${figure.source}"`);
  };
  for (const component of root.getComponentsInChildren<Component>('Component')) {
    const user = `${component.node.name}: ${component.constructor.name}`;
    if (component instanceof Figure) {
      check(user, component, component.animation ? [component.animation] : []);
      const { skin } = component;
      if (skin && skin !== 'default' && !component.data?.plan.skins?.[skin])
        faults.push(`${user} wears no "${skin}" of "${component.source}"`);
      continue;
    }
    for (const [field, value] of Object.entries(component))
      for (const figure of [value].flat())
        if (figure instanceof Figure && figure.source) check(user, figure, namesPlayed(component, field));
  }
  return faults;
}

/** Names written out in calls such as `this.field.play('name')` and `playOnce(this.field, 'name')`. */
function namesPlayed(component: Component, field: string): string[] {
  let code = '';
  for (let type = component.constructor; type.name; type = Object.getPrototypeOf(type)) code += type;
  const held = `this\\.${field}!?(?:\\[[^\\]]*\\])?`;
  const calls = new RegExp(
    `(?:${held}\\??\\.(?:play|queue|freeze)\\(|playOnce\\)?\\(\\s*${held},)([^,)]*)`,
    'g',
  );
  return [...code.matchAll(calls)].flatMap(([, name = '']) =>
    [...name.matchAll(/(["'`])([^"'`$]+)\1/g)].map((match) => match[2]!),
  );
}

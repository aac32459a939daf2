import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import data from '@mdn/browser-compat-data/forLegacyNode';
import type { BrowserName, Identifier, SupportStatement } from '@mdn/browser-compat-data/types';
import { parseAst } from 'vite';
import { oldestBrowsers } from './browsers.ts';

const oldest = oldestBrowsers.map((browser) => {
  const [, name, version] = /(\D+)(.+)/.exec(browser)!;
  return { name: (name === 'ios' ? 'safari_ios' : name) as BrowserName, version: Number(version) };
});

/** The first version that has all of it without being asked to. */
function since(support?: SupportStatement): number {
  const whole = [support ?? []]
    .flat()
    .find((each) => !each.flags && !each.prefix && !each.alternative_name && !each.partial_implementation);
  if (!whole || whole.version_removed) return Number.POSITIVE_INFINITY;
  return Number.parseFloat(`${whole.version_added}`.replace('≤', '')) || Number.POSITIVE_INFINITY;
}

/** By now all browsers have it, but the oldest don't. Nothing where some still lack it: that is asked for with care. */
function isYoung(feature?: Identifier): boolean | undefined {
  const versions = oldest.map(({ name }) => since(feature?.__compat?.support[name]));
  if (!versions.every(Number.isFinite)) return undefined;
  return versions.some((version, i) => version > oldest[i]!.version);
}

const { builtins, classes, operators, regular_expressions } = data.javascript as Record<string, Identifier>;
const things = new Map(Object.entries({ ...data.api, ...builtins }) as [string, Identifier][]);

/** Names of members, and whether nothing that the oldest browsers have knows one of that name. */
const members = new Map<string, boolean>();
for (const thing of things.values())
  for (const [name, feature] of Object.entries(thing)) {
    const young = name === '__compat' ? undefined : isYoung(feature as Identifier);
    if (young !== undefined) members.set(name, young && (members.get(name) ?? true));
  }

interface Piece {
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: each type of piece has its own
  [key: string]: any;
}

const isFunction = (piece?: Piece) => /Function/.test(piece?.type ?? '');

/** What programs ask for and the oldest browsers lack, and which names they give to their own. */
function readPrograms(files: readonly string[]) {
  const lacks = new Set<string>();
  const asked = { calls: new Set<string>(), reads: new Set<string>() };
  const own = { methods: new Set<string>(), fields: new Set<string>() };
  const ask = (what: string, feature?: Identifier) => isYoung(feature) && lacks.add(what);

  const look = (piece: Piece, isOutside: boolean) => {
    const { type, callee, object, property, key, value, left } = piece;
    if (type === 'StaticBlock') ask('static {}', classes!.static!.initialization_blocks);
    if (type === 'AwaitExpression' && isOutside)
      ask('await outside of functions', operators!.await!.top_level);
    if (type === 'Literal' && /\(\?<[=!]/.test(value))
      ask(piece.raw, regular_expressions!.lookbehind_assertion);
    if (type === 'Identifier') ask(piece.name, things.get(piece.name));
    if (type === 'MethodDefinition') own.methods.add(key.name);
    if (type === 'Property' || type === 'PropertyDefinition')
      own[isFunction(value) ? 'methods' : 'fields'].add(key.name);
    if (type === 'AssignmentExpression' && left.property) own.fields.add(left.property.name);
    if (type === 'CallExpression' && callee.property) asked.calls.add(callee.property.name);
    if (type !== 'MemberExpression') return;
    const thing = things.get(object.name);
    const feature = thing?.[`${property.name}_static`] ?? thing?.[property.name];
    if (feature) ask(`${object.name}.${property.name}`, feature);
    else asked.reads.add(property.name);
  };

  const read = (piece: Piece, isOutside: boolean) => {
    if (piece.type) look(piece, isOutside);
    const names = piece.computed ? [] : ['key', 'property'];
    for (const [name, part] of Object.entries(piece))
      if (part && typeof part === 'object' && !names.includes(name))
        read(part, isOutside && !isFunction(piece));
  };

  for (const file of files) read(parseAst(readFileSync(file, 'utf8')) as Piece, true);
  for (const name of asked.reads)
    if (members.get(name) && !own.methods.has(name) && (asked.calls.has(name) || !own.fields.has(name)))
      lacks.add(`.${name}`);
  return { lacks: [...lacks].sort(), names: new Set([...own.methods, ...own.fields]) };
}

/** What the built game asks for, its packages too, and the oldest browsers have neither themselves nor as a stand-in. */
export function lacking(folder: string): string[] {
  const files = readdirSync(folder).filter((name) => name.endsWith('.js'));
  const [standIns, game] = [true, false].map((isStandIn) =>
    readPrograms(
      files.filter((name) => name.startsWith('standIns-') === isStandIn).map((name) => join(folder, name)),
    ),
  );
  return game!.lacks.filter((what) => !standIns!.names.has(what.split('.').pop()!));
}

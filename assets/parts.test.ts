import { readdirSync, readFileSync } from 'node:fs';
import { expect, it, vi } from 'vitest';
import { assets } from '#engine';
import './parts.ts';
import { defineResources } from './resources/index.ts';
import { PopupResPath } from './Script/data/paths.ts';
import { registered, services } from './Script/data/services.ts';
import { hostCallableClasses } from './Script/net/host/hostCallableClasses.ts';
import { GLOBAL_MANAGERS } from './Script/start/AppStart.ts';
import { activityClasses } from './Script/user/activities/ActivityBase.ts';
import { ActivityKey } from './Script/user/activities/ActivityConfig.ts';

/** These are the native app's. */
const OF_THE_APP = ['appFolder', 'nativeFile', 'nativeVersionCode'];

/** Whatever the game's code says of that kind. */
function said(what: RegExp): RegExpExecArray[] {
  const folder = new URL('./Script/', import.meta.url);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const code = files.filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  return code.flatMap((file) => [...readFileSync(new URL(file, folder), 'utf8').matchAll(what)]);
}

/** Every name that some code takes from `services` without asking whether it is there. */
function askedFor(): string[] {
  const names = said(/(?<!\/)\bservices\.(\w+)\b(?! =)/g).map(([, name]) => name!);
  return [...new Set([...names, ...GLOBAL_MANAGERS])];
}

it('with the parts there is everybody whom the code below them calls', () => {
  const asked = askedFor().filter((name) => !OF_THE_APP.includes(name));
  expect(asked.length).toBeGreaterThan(20);
  expect(asked.filter((name) => !(name in registered))).toEqual([]);
  expect([...activityClasses.keys()].sort()).toEqual(Object.values(ActivityKey).sort());
  // The host reports a login by the one and shows the season by the other.
  expect([hostCallableClasses.has('LoginModule'), 'CommonRes' in globalThis]).toEqual([true, true]);
});

it('popups are opened by the name of the class that stands on their prefab', async () => {
  defineResources();
  const pairs = new Map(
    said(/\b(\w+),\s*'(\w+)'/g)
      .filter(([, name]) => name! in PopupResPath)
      .map(([pair, name, view]) => [pair, [PopupResPath[name as keyof typeof PopupResPath], view!]] as const),
  );
  expect(pairs.size).toBeGreaterThan(45);
  const wrong: string[] = [];
  for (const [pair, [path, view]] of pairs) {
    const prefab = await assets.load(path, 'prefab');
    if (!prefab?.instantiate().getComponent(view)) wrong.push(pair);
  }
  expect(wrong).toEqual([]);
});

it('a part that is missing says its name, also where nobody waits for the call', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { openPhotograph } = registered;
  registered.openPhotograph = undefined;
  expect(() => services.openPhotograph()).toThrow('services.openPhotograph');
  expect(log.mock.calls).toEqual([[expect.stringContaining('services.openPhotograph')]]);
  registered.openPhotograph = openPhotograph;
});

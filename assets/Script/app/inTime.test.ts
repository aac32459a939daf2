/*
 * Checks the patience that `inTime` shares between waits, on the stage's clock. The remaining time
 * is module state, so the steps build on each other and their order matters.
 */
import { expect, test } from 'vitest';
import { director } from '#engine/core/director';
import { wait } from '#engine/core/wait';
import { Stage } from '#engine/testing/stage';
import { inTime } from './inTime.ts';

test('one patience is for all waits, and those at the same time count once', async () => {
  const stage = new Stage();
  // Any scene but the login refills the patience to 8 seconds.
  director.events.emit('scene-launched', 'Any');
  const silence = new Promise(() => {});
  const waits = [inTime(silence, 3), inTime(silence, 2)].map((wait) => wait.catch(String));
  await stage.advance(3);
  expect(await Promise.all(waits)).toEqual(['Error: no answer in 3.0 s', 'Error: no answer in 2.0 s']);
  // The overlapping waits of 3 and 2 seconds took 3 together, so 8 - 3 = 5 are left.
  const last = inTime(silence).catch(String);
  await stage.advance(5);
  expect(await last).toBe('Error: no answer in 5.0 s');
  // Who answers at once is heard all the same.
  const prompt = inTime(wait(0.5).then(() => 'here'));
  // Nothing is left now, yet each wait still gets the minimum of 1 second.
  const silent = inTime(silence).catch(String);
  await stage.advance(1);
  expect(await Promise.all([prompt, silent])).toEqual(['here', 'Error: no answer in 1.0 s']);
});

/*
 * Checks that a `Run` holds, resumes and ends whatever it owns. The stage's clock is moved by
 * hand, so each test can look at the state between two steps. What was awaited through a run must
 * go on only while it is open and not paused.
 */
import { expect, test } from 'vitest';
import { Node, tween } from '#engine';
import { Stage } from '#engine/testing/stage';
import { Run } from './Run.ts';

test('holds all of a question, lets it go on, and nothing reaches the next one', async () => {
  const stage = new Stage();
  const node = stage.show(new Node('Question'));
  const run = new Run(node);
  const log: string[] = [];
  const story = async () => {
    await run.wait(0.5);
    log.push('waited');
    await run.play(tween(node).to(0.5, { x: 100 }));
    log.push('moved');
    await run.until(Promise.resolve());
    await run.wait(0.5);
    log.push('late');
  };
  void story();
  run.every(0.2, () => log.push('tick'));

  // Two reasons at once: taking back one of them must not set anything going.
  run.pause('dialog');
  run.pause('video');
  await stage.advance(1);
  run.resume('dialog');
  await stage.advance(1);
  expect(log).toEqual([]);
  run.resume('video');
  await stage.advance(0.75);
  // Ticks fall at 0.2, 0.4 and 0.6 s, the wait ends at 0.5 s.
  expect(log).toEqual(['tick', 'tick', 'waited', 'tick']);
  // The motion has run for 0.25 of its 0.5 s; a precision of -1 allows a distance of less than 5.
  expect(node.x).toBeCloseTo(50, -1);
  run.pause();
  const { x } = node;
  await stage.advance(1);
  expect(node.x).toBe(x);
  run.resume();
  await stage.advance(0.4);
  expect(log.at(-1)).toBe('moved');

  // The story is in its last wait here, so 'late' must never be logged.
  run.end();
  const { length } = log;
  await stage.advance(2);
  // On an ended run the promise stays open for good.
  void run.wait(0.1).then(() => log.push('after the end'));
  await stage.advance(1);
  expect(log).toHaveLength(length);
});

test('a promise that is through while the run stands still waits for it', async () => {
  const stage = new Stage();
  const run = new Run(stage.show(new Node()));
  let loaded = '';
  run.pause();
  void run.until(Promise.resolve('picture')).then((name) => {
    loaded = name;
  });
  // The promise has settled by now, but its result is kept back until `resume`.
  await stage.advance(0.1);
  expect(loaded).toBe('');
  run.resume();
  await stage.advance(0.1);
  expect(loaded).toBe('picture');
});

test("what fails after the end is nobody's business any more", async () => {
  const stage = new Stage();
  const run = new Run(stage.show(new Node()));
  const failures: string[] = [];
  const load = (name: string) =>
    run.until(run.wait(0).then(() => Promise.reject(name))).catch((error) => failures.push(error));
  void load('early');
  await stage.advance(0.1);
  const late = new Promise((_, reject) => setImmediate(() => reject('late')));
  // Watched before the end and rejected after it: the run swallows the failure.
  run.until(late).catch((error) => failures.push(error));
  run.end();
  await stage.advance(0.1);
  expect(failures).toEqual(['early']);
});

test('ends with its node', async () => {
  const stage = new Stage();
  const node = stage.show(new Node());
  const run = new Run(node);
  let gone = true;
  void run.wait(0.1).then(() => {
    gone = false;
  });
  // Nobody calls `end` here; the node's destruction does it.
  node.destroy();
  await stage.advance(1);
  expect([gone, run.isOpen]).toEqual([true, false]);
});

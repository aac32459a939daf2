import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { display } from '../display.ts';
import { Graphics, Node, Sprite } from '../index.ts';
import { Stage } from '../testing/stage.ts';

// PixiJS makes its display objects without a browser; nothing is drawn.
beforeAll(async () => {
  vi.stubGlobal('navigator', { userAgent: '', platform: '' });
  display.pixi = await import('../pixi/classes.ts');
});
afterAll(() => {
  display.pixi = null;
  vi.unstubAllGlobals();
});

test('what a destroyed component drew goes with it, and another takes its place in the same frame', async () => {
  const stage = new Stage();
  const errors = vi.spyOn(console, 'error');
  const hidden = stage.show(<sprite picture="Texture/ui/panel" active={false} />);
  hidden.getComponent(Sprite)!.destroy();
  await stage.advance(0);
  hidden.active = true;
  expect(hidden._drawn).toBeNull();

  const node = stage.show(<sprite picture="Texture/ui/panel" width={20} />);
  node.getComponent(Sprite)!.destroy();
  node.addComponent(Graphics).rect(0, 0, 10, 10).fill();
  await stage.advance(0);
  expect(node._drawn).toMatchObject({ renderable: true, destroyed: false });
  expect(node._drawn).toBeInstanceOf(display.pixi!.Graphics);
  expect(errors).not.toHaveBeenCalled();
});

test('what comes onto a mirrored picture is mirrored once', async () => {
  const stage = new Stage();
  const node = new Node();
  node.scaleY = -1;
  node.addComponent(Graphics).rect(0, 0, 10, 10).fill();
  stage.show(new Node()).addChild(node);
  await stage.advance(0);
  node.addChild(new Node());
  node._display!.updateLocalTransform();
  const { a, b, c, d } = node._display!.localTransform;
  expect([a, b, c, d].map(Math.round)).toEqual([1, 0, 0, -1]);
});

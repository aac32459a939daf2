import { expect, it, vi } from 'vitest';
import { director, frame, Node } from '#engine';
import './EngineExtension.ts';

it('finds or adds a child, and sets one coordinate', () => {
  const node = new Node();
  const layer = node.getOrAddChildByName('PopupLayer');
  expect(node.getOrAddChildByName('PopupLayer')).toBe(layer);
  expect(node.children).toEqual([layer]);
  layer.setPosition(10, 20);
  layer.setPositionY(-434);
  expect(layer.position).toEqual({ x: 10, y: -434 });
});

it('hops to a point: up and down each time, drifting to the new height', () => {
  const node = new Node();
  director.launch('Test', [node]);
  const callbacks = { onStart: vi.fn(), onUpdate: vi.fn(), onComplete: vi.fn() };
  node.setPosition(0, 50);
  const hop = node.qtJumpPosition({ x: 80, y: 50 }, 100, 2, 0.8, callbacks);
  frame.advance(0.1);
  expect(node.position).toEqual({ x: 0, y: 50 });
  hop.start();
  const way = Array.from({ length: 8 }, () => {
    frame.advance(0.1);
    return [Math.round(node.x), Math.round(node.y)];
  });
  expect(way).toEqual([
    [10, 125],
    [20, 150],
    [30, 125],
    [40, 50],
    [50, 125],
    [60, 150],
    [70, 125],
    [80, 50],
  ]);
  expect(Object.values(callbacks).map((fn) => fn.mock.calls.length)).toEqual([1, 8, 1]);
  expect(callbacks.onStart).toHaveBeenCalledWith(node);
});

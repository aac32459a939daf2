import { expect, it } from 'vitest';
import { Figure, ref } from '#engine';
import { Stage } from '#engine/testing/stage';
import { BackgroundAndEffect } from './backgroundAndEffect.ts';

it('a ship sails past ten places and earns its three stars', async () => {
  const places = Array.from({ length: 10 }, (_, i) => `Place${i}`);
  const stars = ['Star0', 'Star1', 'Star2'];
  const stage = new Stage();
  const node = stage.show(
    <node name="Sea">
      <BackgroundAndEffect
        ship_node={ref('Ship', Figure)}
        shipStartPos={ref('Start')}
        shipEndPos={ref('End')}
        shipMovePos={places.map((name) => ref(name))}
        starDot_yellow={stars.map((name) => ref(name))}
      />
      <node name="Start" x={-300} />
      <node name="End" x={300} />
      {places.map((name, i) => (
        <node name={name} x={i * 50} />
      ))}
      {stars.map((name) => (
        <node name={name} />
      ))}
      <figure name="Ship" />
    </node>,
  );
  const ship = node.getComponent(BackgroundAndEffect)!;
  const lit = () => stars.filter((name) => stage.find(name).active).length;
  await stage.advance(0.1);
  const seen: [number, number][] = [[stage.find('Ship').x, lit()]];
  for (let i = 0; i < 11; i++) {
    ship.shipMove();
    await stage.advance(3.2);
    seen.push([stage.find('Ship').x, lit()]);
  }
  expect(seen).toEqual([
    [-300, 0],
    ...[0, 50, 100, 150, 200].map((x) => [x, 0]),
    [250, 1],
    [300, 1],
    [350, 2],
    [400, 2],
    [450, 3],
    [450, 3],
  ]);
});

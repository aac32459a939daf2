import { beforeAll, expect, test, vi } from 'vitest';
import { assets, build, Component, Figure, type FigureData, playOnce, ref } from '#engine';
import { faultsInFigure, faultsInUseOfFigures } from '#engine/testing/figures';
import { defineResources } from '../index.ts';

let figures: FigureData[];
beforeAll(async () => {
  defineResources();
  figures = await assets.loadDir('Figures', 'figure');
});

test('every figure has the parts, pictures, ends and events that it names', () => {
  expect(figures.length).toBeGreaterThan(2);
  expect(figures.flatMap(faultsInFigure)).toEqual([]);
});

class Greeter extends Component {
  bean!: Figure;
  greet(kind: string) {
    this.bean.play(kind ? 'wave' : 'dance');
    this.bean.queue('idle');
    return playOnce(this.bean, 'fall over');
  }
}

test('finds wrong names in prefabs and in the code of their components', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const prefab = (
    <node>
      <Greeter bean={ref('Bean', Figure)} />
      <figure name="Bean" source="Figures/mascot" animation="idle" skin="floating" />
      <figure name="Other" source="Figures/mascot" animation="swim" skin="pink" />
    </node>
  );
  expect(faultsInUseOfFigures(build(prefab))).toEqual([
    'node: Greeter plays no "dance" of "Figures/mascot"',
    'node: Greeter plays no "fall over" of "Figures/mascot"',
    'Other: Figure plays no "swim" of "Figures/mascot"',
    'Other: Figure wears no "pink" of "Figures/mascot"',
  ]);
  vi.restoreAllMocks();
});

test('every animation that a prefab and its code play exists', async () => {
  const prefabs = await assets.loadDir('Prefabs', 'prefab');
  expect(prefabs.flatMap((prefab) => faultsInUseOfFigures(prefab.instantiate()))).toEqual([]);
});

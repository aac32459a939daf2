import { expect, it, test, vi } from 'vitest';
import { Grade, GradeType } from '../../../data/grades.ts';
import { TravelState } from '../../../data/levels.ts';
import { PVETopicDataManager } from '../../../level/data/PVETopicDataManager.ts';
import { newRecord } from '../../../user/progress/levelRecords.ts';
import { PVEModel } from '../../../user/progress/PVEModel.ts';
import { pass, travelsOf } from '../../testing/climber.ts';
import { orderToPlay } from '../levelEntry.ts';
import { landOf } from './lands.ts';
import { GradeRoad, type LayerData, LayerType } from './layers.ts';
import { MapMeasures } from './MapMeasures.ts';
import { spotsOf } from './spots.ts';

test.each([
  [24, 1, [200, 4986]],
  [25, 1, [200, 4986, 407.75]],
  [23, 1, [200, 4978.25]],
  [24, 0.72, [144, 3589.92]],
  // The air above the last layer is as high on a tablet: the page is full.
  [23, 0.72, [144, 3589.92]],
  [0, 1, [200]],
])('%i layers at scale %f have pages of %j', (layers, scale, heights) => {
  const measures = new MapMeasures(layers, scale);
  expect(measures.pageHeights.map((height) => Math.round(height * 100) / 100)).toEqual(heights);
  for (const layer of [1, 24, 25, 60]) {
    expect(measures.layerAt(measures.heightOf(layer))).toBe(layer);
    const bottom = measures.bottomOf(measures.pageOf(layer));
    expect(bottom + measures.heightInPage(layer)).toBeCloseTo(measures.heightOf(layer));
  }
  expect(measures.layerAt(-300)).toBe(1);
});

it('puts a box behind the last travel of each knowledge point, and numbers the points', () => {
  const travels = travelsOf(Grade.PrimarySchool1);
  const { travelCfgsByKnowledgePoint } = PVETopicDataManager.Instance;
  const road = new GradeRoad(travelCfgsByKnowledgePoint, GradeType.schoolAge, 1);
  const points = new Set(travels.map((travel) => travel.knowledgePointId));
  expect(road.layerDataMap.size).toBe(travels.length + points.size);
  const boxes = [...road.layerDataMap].filter(([, { type }]) => type === LayerType.TreasureBox);
  for (const [layer, { data }] of boxes) {
    expect(road.travelIdxToLayerMap.get(data.idx)).toBe(layer - 1);
    expect(travelCfgsByKnowledgePoint.get(data.knowledgePointId)!.at(-1)).toBe(data);
  }
  expect(boxes.map(([, { data }]) => data.knowledgePointNumbering)).toEqual(boxes.map((_, i) => i + 1));
  const boards = [...road.layerDataMap.values()].filter(
    ({ type, isFirstInUnit }) => isFirstInUnit && type === LayerType.Normal,
  );
  expect(boards.length).toBe(new Set(travels.map((travel) => travel.unitId)).size);
});

it('gives a side battle to the box that stands lowest of three layers, and none to preschool', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const page = (grade: Grade): LayerData[] =>
    travelsOf(grade)
      .slice(0, 24)
      .map((data, position) => ({
        type: [3, 5, 23].includes(position) ? LayerType.TreasureBox : LayerType.Normal,
        data,
        isFirstInUnit: false,
      }));
  const battles = (grade: Grade) =>
    spotsOf(page(grade), landOf(grade)).flatMap((spot) =>
      spot.kind === 'battle' ? [[spot.slot, spot.travel]] : [],
    );
  const layers = page(Grade.PrimarySchool2);
  expect(battles(Grade.PrimarySchool2)).toEqual([
    [1, layers[3]!.data],
    [7, layers[23]!.data],
  ]);
  expect(warn).toHaveBeenCalledWith('装饰物插槽已经被占用');
  expect(battles(Grade.Preschool)).toEqual([]);
});

const { Locked, Unlocked, Stage1, Stage2, Stage3, None } = TravelState;

test.each([
  // State, practices passed, after the placement test, from a teaching video, level to play.
  [Locked, [], true, false, 1],
  [Unlocked, [], true, false, 1],
  [Stage1, [1], true, false, 2],
  [Stage1, [], true, false, 1],
  [Stage1, [], false, false, 2],
  [Stage2, [1, 2], true, false, 3],
  [Stage2, [2], false, false, 1],
  [Stage2, [2], false, true, 3],
  [Stage3, [3], true, false, 3],
  [None, [], true, false, undefined],
])(
  'in state %i with %j passed (placed: %s, teaching: %s) level %s is next',
  (state, orders, isPlaced, isTeaching, next) => {
    const [travel] = travelsOf(Grade.Preschool);
    const progress = new PVEModel();
    progress.playerTravelDatas.set(travel!.idx, newRecord(travel!));
    for (const order of orders) pass(progress, travel!, order);
    expect(orderToPlay(state, progress.getPlayData(travel!.idx), { isPlaced, isTeaching })).toBe(next);
  },
);

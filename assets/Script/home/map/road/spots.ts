import { bendOf, STEP } from '../../../../resources/Texture/road.ts';
import { GradeType } from '../../../data/grades.ts';
import type { Travel } from '../../../data/Travel.ts';
import type { Land, Moving } from './lands.ts';
import { type LayerData, LayerType } from './layers.ts';

/** Layers that share one landmark, and with it at most one side battle. */
const BAND = 3;
/** The ground repeats after so many layers. */
export const TILE = 6;

/** A thing on a page of the map: counted from the road's middle line and from the page's lower end. */
export type Spot = { x: number; y: number } & (
  | { kind: 'level' | 'box'; travel: Travel }
  | { kind: 'steps'; position: number; travel: Travel }
  | { kind: 'board'; unitName: string }
  | { kind: 'battle'; travel: Travel; slot: number }
  | { kind: 'decoration'; slot: number }
  | { kind: 'moving'; moving: Moving }
);

const middleOf = (position: number) => (position + 0.5) * STEP;

/** Where everything stands on a page, from below. */
export function spotsOf(layers: readonly LayerData[], land: Land): Spot[] {
  return [
    ...layers.flatMap((layer, position) => onRoad(layer, position)),
    ...besideRoad(layers, land),
    ...onGround(layers.length, land),
  ];
}

function onRoad({ type, data: travel, isFirstInUnit }: LayerData, position: number): Spot[] {
  const [x, y] = [bendOf(position), middleOf(position)];
  const spots: Spot[] = [
    { kind: 'steps', position, travel, x: 0, y },
    { kind: type === LayerType.TreasureBox ? 'box' : 'level', travel, x, y },
  ];
  const opensUnit = isFirstInUnit && type === LayerType.Normal;
  if (opensUnit) spots.push({ kind: 'board', unitName: travel.unitName, x: x < 0 ? -1 : 1, y });
  return spots;
}

/** A treasure box has the battle of its knowledge point beside it, except in preschool. */
function besideRoad(layers: readonly LayerData[], land: Land): Spot[] {
  const battles = new Map<number, Travel>();
  layers.forEach(({ type, data: travel }, position) => {
    if (type !== LayerType.TreasureBox || travel.gradeType === GradeType.preSchool) return;
    const slot = Math.floor(position / BAND);
    if (battles.has(slot)) console.warn('装饰物插槽已经被占用');
    else battles.set(slot, travel);
  });
  return Array.from({ length: Math.ceil(layers.length / BAND) }, (_, slot): Spot => {
    const { x, y } = slot % 2 ? land.right : land.left;
    const place = { x, y: middleOf(slot * BAND + 1) + y };
    const travel = battles.get(slot);
    return travel ? { kind: 'battle', travel, slot, ...place } : { kind: 'decoration', slot, ...place };
  });
}

function onGround(count: number, { moving }: Land): Spot[] {
  const tiles = Array.from({ length: Math.ceil(count / TILE) }, (_, tile) => tile * TILE * STEP);
  return tiles.flatMap((bottom) =>
    moving.map((thing): Spot => ({ kind: 'moving', moving: thing, x: thing.x, y: bottom + thing.y })),
  );
}

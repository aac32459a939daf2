import { beforeAll, expect, test, vi } from 'vitest';
import { assets, type Prefab } from '#engine';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { Grade } from '../../data/grades.ts';
import { LevelType } from '../../data/levels.ts';
import { PopupResPath } from '../../data/paths.ts';
import { childAt, travelsOf } from '../testing/climber.ts';
import { LevelPop } from './LevelPop.ts';

let prefab: Prefab;
beforeAll(async () => {
  defineResources();
  prefab = (await assets.load(PopupResPath.LevelPop, 'prefab'))!;
});

test.each([
  [Grade.Preschool, LevelType.Practice, 2, 2, '练习②', 0, false],
  [Grade.PrimarySchool1, LevelType.Challenge, 2, undefined, '第 80 关', 2, true],
])('asks before a level of grade %i, %s', (grade, type, stars, order, level, lit, isTimed) => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  childAt(grade, 0);
  const popup = new Stage().show(prefab.instantiate()).getComponent(LevelPop)!;
  const [travel] = travelsOf(grade);
  popup.init(travel!.idx, '10以内的数', () => {}, type, stars, order);
  expect(popup.Label_level.text).toBe(level);
  expect(popup.star_sprites.filter(({ picture }) => picture === 'Texture/ui/star')).toHaveLength(lit);
  expect(popup.Label_time.node.activeInHierarchy).toBe(isTimed);
  expect(popup.Label_star_3_label.text).toBe(`3星：答对${travel!.star3}题`);
});

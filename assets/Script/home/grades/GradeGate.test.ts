import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Grade } from '../../data/grades.ts';
import { PopupResPath } from '../../data/paths.ts';
import { Run } from '../../question/frame/Run.ts';
import { childAt } from '../testing/climber.ts';
import { GradeGate } from './GradeGate.ts';

let stage: Stage;
const chosen: number[][] = [];

beforeAll(async () => {
  defineResources();
  await assets.load(PopupResPath.GradeGate);
});

beforeEach(async () => {
  storage.clear();
  chosen.length = 0;
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  childAt(Grade.PrimarySchool1, 3);
  Object.assign(globalThis, { pageHomeNew: { currentGradeOrder: Grade.PrimarySchool1 } });
  eventCenter.on(ALLEVENTENUM.UpdateCurrentGradeData, (...grade) => chosen.push(grade as number[]), chosen);
  stage = new Stage();
  await open();
});

afterEach(() => {
  eventCenter.targetOff(chosen);
  Reflect.deleteProperty(globalThis, 'pageHomeNew');
  vi.restoreAllMocks();
});

async function open(): Promise<void> {
  PopupManager.Instance.Popup(PopupResPath.GradeGate, GradeGate);
  await stage.until(gate);
  await stage.advance(0.1);
}

const gate = () => stage.canvas.getComponentInChildren(GradeGate);
const tap = (grade: Grade) => stage.tap(`Grade${grade}/Button`);

it('marks the grade of the map; a tap on it leads back', async () => {
  expect(
    gate()!
      ._items.filter(({ isChecked }) => isChecked)
      .map(({ grade }) => grade),
  ).toEqual([Grade.PrimarySchool1]);
  await tap(Grade.PrimarySchool1);
  await stage.advance(0.1);
  expect([gate(), chosen]).toEqual([null, []]);
});

it('the bean stands on the child’s own grade, whichever the map shows', async () => {
  await stage.tap('btn_back');
  await stage.advance(0.5);
  Object.assign(globalThis, { pageHomeNew: { currentGradeOrder: Grade.PrimarySchool3 } });
  await open();
  const items = gate()!._items;
  expect([
    items.find(({ isChecked }) => isChecked)!.grade,
    ...items.filter(({ locator }) => locator.active).map(({ grade }) => grade),
  ]).toEqual([Grade.PrimarySchool3, Grade.PrimarySchool1]);
});

it('changes the map while clouds cover it, once however often the child taps, and then goes', async () => {
  await tap(Grade.PrimarySchool3);
  await tap(Grade.Preschool);
  await stage.until(() => chosen.length);
  expect(gate()).not.toBeNull();
  await stage.until(() => !gate());
  expect(chosen).toEqual([[2, 3]]);
});

it('greets a child the first time only', async () => {
  const voice = vi.spyOn(Run.prototype, 'sound').mockResolvedValue();
  await stage.tap('btn_back');
  await stage.advance(0.1);
  storage.clear();
  for (let i = 0; i < 2; i++) {
    await open();
    await stage.tap('btn_back');
    await stage.advance(0.1);
  }
  expect(voice.mock.calls.filter(([clip]) => clip === AudioClips.Instance.gradeGate)).toHaveLength(1);
});

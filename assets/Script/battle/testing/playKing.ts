import { assets, build } from '#engine';
import type { Stage } from '#engine/testing/stage';
import popup from '../../../resources/Prefabs/PVP/Popup/PVPBattlePopup.tsx';
import { UIIndex } from '../../app/layers/UIIndex.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import { PopupResPath } from '../../data/paths.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import { PVPBattlePopup } from '../king/PVPBattlePopup.ts';
import { BattleCard } from '../table/BattleCard.ts';
import type { CardBattle } from '../table/CardBattle.ts';

const PREFABS = [
  PopupResPath.Dialog,
  PopupResPath.PVPBattleResultPopup,
  'Prefabs/PVP/SpineNode/PVPFireball',
  'Prefabs/PVP/SpineNode/StartFight',
  'Prefabs/PVP/ResultView/View_victory01',
  'Prefabs/PVP/ResultView/View_defeat01',
];

/** Everything that a battle fetches: the stage's clock doesn't wait for modules. */
export async function loadKingBattle(): Promise<void> {
  await ConfigManagr.loadAllBin();
  await ConfigManagr.loadBattleTopics(1);
  await loadFormulaElements();
  await Promise.all(PREFABS.map((path) => SceneManager.Instance.resLoader.load(path)));
  await assets.load(PopupResPath.PVPBattlePopup);
}

/** Opens the battle as the matching does, and waits for the first cards. */
export async function openKingBattle(stage: Stage): Promise<PVPBattlePopup> {
  const battle = build(popup).getComponent(PVPBattlePopup)!;
  UIManager.Instance.pushView(battle, UIIndex.STACK);
  await stage.until(() => canAnswer(battle));
  return battle;
}

/** All cards can be read, and tapped. */
export function canAnswer(battle: CardBattle): boolean {
  const isOpen = (i: number) => battle.card_nodes[i]!.getComponent(BattleCard)!.isOpen;
  return !battle.clickLock && !battle.gameEnd && battle.answers.every((_, i) => isOpen(i));
}

/** Taps a right card, or a wrong one. */
export async function answer(stage: Stage, battle: CardBattle, isRight: boolean): Promise<void> {
  const { topicAnswer } = battle.topics;
  const card = battle.answers.findIndex((text) => (text === topicAnswer) === isRight);
  await stage.tap(battle.card_nodes[card]!);
}

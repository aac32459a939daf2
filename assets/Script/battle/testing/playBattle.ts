import { build, type Element } from '#engine';
import type { Stage } from '#engine/testing/stage';
import monsters from '../../../resources/Prefabs/Popup/PVEBattlePopup.tsx';
import kings from '../../../resources/Prefabs/PVP/Popup/PVPBattlePopup.tsx';
import { UIIndex } from '../../app/layers/UIIndex.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import type { PVPBattlePopup } from '../king/PVPBattlePopup.ts';
import type { PVEBattlePopup } from '../monsters/PVEBattlePopup.ts';
import { BattleCard } from '../table/BattleCard.ts';
import { CardBattle } from '../table/CardBattle.ts';

/** The tables that are there before a battle can be opened. */
export async function loadBattles(): Promise<void> {
  await ConfigManagr.loadAllBin();
  await ConfigManagr.loadBattleTopics(1);
  await loadFormulaElements();
}

/** Whoever runs frames: a stage, or a phone. */
interface Player {
  until(test: () => unknown): Promise<unknown>;
}

export const openKingBattle = (player: Player) => open(player, kings) as Promise<PVPBattlePopup>;
export const openMonsterBattle = (player: Player) => open(player, monsters) as Promise<PVEBattlePopup>;

/** As the popup manager does it; waits for the first cards, or for the dialog that there are none. */
async function open(player: Player, prefab: Element): Promise<CardBattle> {
  const battle = build(prefab).getComponent(CardBattle)!;
  UIManager.Instance.pushView(battle, UIIndex.STACK);
  await player.until(() => canAnswer(battle) || PopupManager.Instance.isPopupHas('Dialog'));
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

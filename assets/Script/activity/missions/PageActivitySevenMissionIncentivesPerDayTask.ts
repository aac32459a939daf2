import type { Label, Node, Prefab, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { IClientTaskState } from '../../user/activities/ActivityConfig.ts';
import type { ClientTaskInfo } from './missionRules.ts';
import {
  type MissionPage,
  PageActivitySevenMissionIncentivesTaskItem,
} from './PageActivitySevenMissionIncentivesTaskItem.ts';

/** The tasks of one day. */
export class PageActivitySevenMissionIncentivesPerDayTask extends PopupBaseView {
  lblDay!: Label;
  sprBg!: Sprite;
  /** Of a day that is still locked, and of one that is open. */
  sfBg!: readonly PicturePath[];
  /** The outline of the day's name on each. */
  rims!: readonly string[];
  container!: Node;
  pbTaskItem!: Prefab;

  data: readonly ClientTaskInfo[] = [];
  owner: MissionPage | undefined;

  updateData(data: readonly ClientTaskInfo[], owner: MissionPage): void {
    this.data = data;
    this.owner = owner;
    const look = data[0]?.state === IClientTaskState.Locked ? 0 : 1;
    this.sprBg.picture = this.sfBg[look]!;
    this.lblDay.outlineColor = this.rims[look]!;
    this.lblDay.text = `第${Utils.numberWordToChinese(String(data[0]?.belongToDay))}天`;
    this.generateTaskItem();
  }

  generateTaskItem(): void {
    for (const row of [...this.container.children]) row.destroy();
    for (const task of this.data)
      this.container
        .addChild(this.pbTaskItem.instantiate())
        .getComponent(PageActivitySevenMissionIncentivesTaskItem)!
        .updateData(task, this.owner);
  }
}

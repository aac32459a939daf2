import { Component, Label, type Node, type Sprite } from '#engine';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { type KnownPoint, learningOf } from './learning.ts';

const BAR = 220;

/** Tells at a glance what the child can do and what to practise. */
export class LearningCard extends Component {
  ring!: Sprite;
  rate!: Label;
  correct!: Label;
  minutes!: Label;
  /** A row for each of the latest knowledge points. */
  points!: Node;
  content!: Node;
  /** Says what will stand here. */
  nothing!: Node;

  protected override onEnable(): void {
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.show, this);
    eventCenter.on(TumiCustomEvent.UpdateLevelUnlockInfo, this.show, this);
    this.show();
  }

  protected override onDisable(): void {
    eventCenter.targetOff(this);
  }

  private show(): void {
    const records = UserCenter.Instance.userModel?.pveModel?.playerTravelDatas.values() ?? [];
    const learning = learningOf(records, travelTable);
    this.nothing.active = !learning;
    this.content.active = !!learning;
    this.points.active = !!learning;
    if (!learning) return;
    this.ring.fillRange = learning.rate / 100;
    this.rate.text = `${learning.rate}`;
    this.correct.text = `${learning.correct}`;
    this.minutes.text = `${learning.minutes}`;
    for (const [i, row] of this.points.children.entries()) showPoint(row, learning.points[i]);
  }
}

function showPoint(row: Node, point: KnownPoint | undefined): void {
  row.active = !!point;
  if (!point) return;
  row.getChildByName('Name')!.getComponent(Label)!.text = point.name;
  row.getChildByName('Rate')!.getComponent(Label)!.text = `${point.rate}%`;
  row.getChildByName('Good')!.active = !point.needsPractice;
  row.getChildByName('Practise')!.active = point.needsPractice;
  for (const bar of ['Good', 'Practise'])
    row.getChildByName(bar)!.width = Math.max(34, (BAR * point.rate) / 100);
  row.getChildByName('Tip')!.active = point.needsPractice;
}

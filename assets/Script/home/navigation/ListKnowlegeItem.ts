import type { Label, Node } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';

/** Raised with the id of the tapped knowledge point. */
const CHOSEN = 'KnowlegeChoiceRefresh';
const WHITE = '#ffffff';
const BROWN = '#c08855';

/** A knowledge point in the list of its unit. A tap marks it alone. */
export class ListKnowlegeItem extends BaseView {
  /** Behind the marked one. */
  on!: Node;
  serial!: Label;
  content!: Label;

  /** Id of its knowledge point. */
  knowledgeIndex = 0;
  callBack: ((knowledgePointId: number) => void) | null = null;

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(CHOSEN, this.refreshBtn, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  updateUI(
    index: number,
    isSelectKnowledge: boolean,
    knowledgeIndex: number,
    knowledgePointName: string,
    callBack: typeof this.callBack,
  ): void {
    this.serial.text = String(index);
    this.content.text = knowledgePointName;
    this.knowledgeIndex = knowledgeIndex;
    this.callBack = callBack;
    this.mark(isSelectKnowledge);
  }

  setSelectItem(knowledgeIndex: number): void {
    this.mark(knowledgeIndex === this.knowledgeIndex);
  }

  onTap(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    eventCenter.emit(CHOSEN, this.knowledgeIndex);
  }

  refreshBtn(knowledgeIndex: number): void {
    this.setSelectItem(knowledgeIndex);
    if (knowledgeIndex === this.knowledgeIndex) this.callBack?.(knowledgeIndex);
  }

  private mark(isMarked: boolean): void {
    this.on.active = isMarked;
    this.serial.color = isMarked ? WHITE : BROWN;
    this.content.color = isMarked ? WHITE : BROWN;
  }
}

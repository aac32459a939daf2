import type { Label } from '#engine';
import { BaseView } from '../../app/views/BaseView.ts';

/** A numbered line of the announcement, as high as its text. */
export class UpdateAnnouncementItem extends BaseView {
  number!: Label;
  content!: Label;

  initData(index: number, content: string): void {
    this.number.text = String(index);
    this.content.text = content;
    this.node.height = this.content.node.height;
  }
}

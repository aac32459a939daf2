import { Component, type Label } from '#engine';

/** A card with a number or a sign. */
export class TopicItem114 extends Component {
  content!: Label;
  data = '';

  init(data: string): void {
    this.data = data;
    this.content.text = data;
  }
}

import { Component, type Label } from '#engine';

/** A card with a number or a sign, which a child taps or carries to its place. */
export class AnswerCard extends Component {
  content!: Label;

  get data(): string {
    return this.content.text;
  }

  set data(value: string) {
    this.content.text = value;
  }

  get num(): number {
    return Number(this.data);
  }
}

import { Component, type Label } from '#engine';

/** A card with a number. */
export class Option103 extends Component {
  txt!: Label;
  num = 0;

  init(num: number): void {
    this.num = num;
    this.txt.text = `${num}`;
  }
}

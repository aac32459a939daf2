import { Label } from '#engine';

/** Seconds for each character. */
const PACE = 0.1;

/** A text that is typed while one looks. What the prefab says is typed when the label first shows. */
export class TypeWritterLabel extends Label {
  charPool: string[] = [];
  private readonly type = () => this.updateChar();

  protected override onLoad(): void {
    super.onLoad?.();
    if (this.text) this.setTypeString(this.text);
  }

  setTypeString(value: string): void {
    this.text = '';
    this.charPool = [...value];
    this.unschedule(this.type);
    this.schedule(this.type, PACE);
  }

  updateChar(): void {
    const next = this.charPool.shift();
    if (next === undefined) this.unschedule(this.type);
    else this.text += next;
  }
}

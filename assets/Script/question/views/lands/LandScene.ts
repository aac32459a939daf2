import { TopicViewBaseGuideFullScreen } from '../../frame/guide/TopicViewBaseGuideFullScreen.ts';

/** A scene in which animals, carts or gophers answer back. While they do, the question can't be skipped. */
export abstract class LandScene extends TopicViewBaseGuideFullScreen {
  private complaints = 0;

  override get refusesSkip(): boolean {
    return this.locked;
  }

  /** The land is there before its first question. */
  protected override onLoad(): void {
    super.onLoad();
    this.locked = true;
  }

  /** An animal complains. Then the task is heard again, unless the child was quicker. */
  protected async complain(clip: string): Promise<void> {
    const complaint = ++this.complaints;
    await this.run.sound(clip);
    if (complaint === this.complaints) this.sayTask();
  }

  protected override tellSolved(): void {
    this.complaints++;
    super.tellSolved();
  }
}

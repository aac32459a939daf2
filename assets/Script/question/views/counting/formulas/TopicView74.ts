import { Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import type { BoxAnswer } from '../../../frame/formula/seatBoxes.ts';
import { writeFormula } from '../../../frame/formula/writeFormula.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { fromBelow, heightOf, inOrder, standPictures } from '../../../frame/pictures/groups.ts';
import { CountingView } from '../CountingView.ts';

const HEIGHT = { least: 160, most: 320 };
const MARGIN = 18;
const GAP = 28;

/** "3+?=7", and the same in pictures: two groups that come together, or one of which some are crossed out. */
export class TopicView74 extends CountingView {
  /** Fields for the groups. */
  containers: readonly Node[] = [];

  /** Of the fields. */
  private counts: number[] = [];
  private taken = 0;
  private picture!: PicturePath;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const tokens = tokenize(this.nativeString);
    const answers = this.topicAnswer.split(',');
    this.parseConfig(tokens, answers);
    writeFormula(this, tokens, this.parseGroups(answers));
    this.guide.showKeys(answers.join(''));
  }

  /** What the pictures show, with the answers in their places. */
  private parseConfig(tokens: readonly string[], answers: readonly string[]): void {
    const left = [...answers];
    const numbers = tokens
      .filter((_, i) => i % 2 === 0)
      .map((token) => (token === '?' ? left.shift() : token));
    const [first = 0, second = 0] = numbers.map(Number);
    if (tokens.length !== 5 || !(first >= 0 && second >= 0))
      throw new Error(`TopicView74->config error ${this.nativeString}`);
    const [, operator] = tokens;
    this.counts = operator === '+' ? [first, second] : operator === '-' ? [first] : [];
    this.taken = operator === '-' ? second : 0;
    [this.picture] = this.getImgs(1) as [PicturePath];
  }

  /** Numbers to be added are right in either order. */
  parseGroups(answers: readonly string[]): BoxAnswer[] {
    const place = this.nativeString.indexOf('?+?');
    const from = place === 0 ? 0 : 1;
    if (place < 0 || answers.length < from + 2) return [...answers];
    const pair = answers.slice(from, from + 2);
    const either = (values: readonly string[]) => values.map((value, groupid) => ({ groupid, value }));
    return answers.map((answer, i) =>
      i === from ? either(pair) : i === from + 1 ? either(pair.toReversed()) : answer,
    );
  }

  protected override arrange(): void {
    const { containers, counts, picture, taken } = this;
    const row = this.topicContainer!;
    const foot = row.height * row.scale;
    for (const [i, container] of containers.entries()) container.active = i < counts.length;
    this.node.height = foot;
    row.y = 0;
    if (!counts.length) return;
    const width = (CONTENT_WIDTH - GAP * (counts.length - 1)) / counts.length;
    const most = Math.min(HEIGHT.most, Math.max(HEIGHT.least, this.room - foot - GAP));
    const area = { width: width - 2 * MARGIN, height: most - 2 * MARGIN };
    const stand = taken ? inOrder : fromBelow;
    const groups = counts.map((count) => stand(count, area, Math.max(...counts)));
    const height = Math.max(...groups.map(heightOf)) + 2 * MARGIN;
    groups.forEach((group, i) => {
      const field = containers[i]!;
      field
        .setSize(width, height)
        .setPosition((i - (counts.length - 1) / 2) * (width + GAP), (foot + GAP) / 2);
      const things = standPictures(field, picture, group);
      for (const thing of things.slice(Math.max(0, things.length - taken))) crossOut(thing);
    });
    this.node.height = height + GAP + foot;
    row.y = -(height + GAP) / 2;
  }
}

function crossOut(thing: Node): void {
  const slash = new Node('Slash');
  slash.addComponent(Sprite).picture = 'Texture/art/slash';
  slash.setSize(thing.width, thing.height);
  thing.addChild(slash);
}

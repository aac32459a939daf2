/*
 * Checks that `copyNode` gives a tree that stands on its own: it starts with the state of the
 * original, but its refs and handlers lead to its own parts. One test copies a prefab on a stage,
 * the other a node put together by code.
 */
import { expect, test } from 'vitest';
import {
  Button,
  Component,
  copyNode,
  handler,
  Label,
  Layout,
  Node,
  ProgressBar,
  ref,
  Sprite,
  SpriteFrame,
} from '../index.ts';
import { Stage } from '../testing/stage.ts';

class Card extends Component {
  title: Label = null!;
  value = 0;
  taps = 0;
  onTap(): void {
    this.taps++;
  }
}

test('a copy has the present state of a node and leads to its own parts', async () => {
  const stage = new Stage();
  const card = stage.show(
    <node name="Card" width={200} height={100}>
      <Card title={ref('Title', Label)} value={1} />
      <label name="Title" text="one" />
      <button name="Btn" y={20} width={50} height={50} handlers={[handler('/', Card, 'onTap')]} />
      <node name="Track" y={-40} width={100} height={10} anchorX={0}>
        <ProgressBar bar={ref('Bar', Sprite)} progress={0.5} />
        <sprite name="Bar" width={80} height={10} anchorX={0} />
      </node>
    </node>,
  );
  const { title } = card.getComponent(Card)!;
  // Both values differ from those in the prefab, so a copy made from the element instead of the
  // living node would fail.
  title.text = 'two';
  card.getComponent(Card)!.value = 2;
  const copy = stage.show(copyNode(card));
  // 300 is more than the card's height of 100, so the two cards don't overlap and the tap below
  // meets the copy alone.
  copy.setPosition(0, 300);

  const twin = copy.getComponent(Card)!;
  expect([twin.value, twin.title.text, twin.title.node.parent]).toEqual([2, 'two', copy]);
  twin.title.text = 'three';
  expect(title.text).toBe('two');
  await stage.tap(copy.getChildByName('Btn')!);
  expect([twin.taps, card.getComponent(Card)!.taps]).toEqual([1, 0]);
  // The bar is 80 wide when full and 40 at progress 0.5. The copy has to take over the full width
  // too: with 40 as its full width it would not reach 80 here.
  copy.getChildByName('Track')!.getComponent(ProgressBar)!.progress = 1;
  expect(copy.getChildByName('Track/Bar')!.width).toBe(80);
  expect(card.getChildByName('Track/Bar')!.width).toBe(40);
  expect(copy.getChildByName('Btn')!.getComponents(Button)).toHaveLength(1);
});

test('what code has made is copied too', () => {
  const cell = new Node('Cell');
  const picture = new SpriteFrame('https://example.org/apple.png');
  cell.addComponent(Sprite).spriteFrame = picture;
  // `copyNode` sets sizes last, so 80 by 60 must outlast whatever size the picture gives the node.
  cell.setSize(80, 60);
  const layout = cell.addComponent(Layout);
  layout.type = 'row';
  layout.spacingX = 7;
  const copy = copyNode(cell);
  expect([copy.width, copy.height, copy.getComponent(Sprite)!.spriteFrame]).toEqual([80, 60, picture]);
  expect(copy.getComponent(Layout)).toMatchObject({ type: 'row', spacingX: 7 });
});

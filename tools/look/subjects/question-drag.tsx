import { type Node, Prefab, ref } from '#engine';
import { Drag } from '#script/question/frame/drag/Drag';
import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { Question, Tray } from '../../../assets/resources/Prefabs/pieces/level/frame.tsx';

/** Cards that can be put into a slot; one that lay there goes home. */
class Example extends TopicViewBase {
  slot!: Node;
  row!: Node;

  private inSlot: Node | null = null;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const drag = new Drag(this.run, {
      targets: () => [this.slot],
      gap: new Prefab('Gap', <sprite name="Gap" picture="Texture/art/gap" />),
      onPick: (card) => {
        if (card === this.inSlot) this.inSlot = null;
      },
      onDrop: (card) => {
        if (this.inSlot) void drag.home(this.inSlot);
        this.inSlot = card;
        return true;
      },
    });
    for (const card of this.row.children) drag.add(card);
  }
}

export default (
  <Question name="Example" height={240}>
    <Example slot={ref('Slot')} row={ref('Tray/Row')} />
    <sprite name="Slot" picture="Texture/art/chosen" width={184} height={226} />
    <Tray height={300}>
      <layout type="row" name="Row" resize="container" spacingX={40} y={150}>
        {['2', '3', '5'].map((text) => (
          <sprite name={`Card${text}`} picture="Texture/art/card" width={184} height={226}>
            <label text={text} size={112} />
          </sprite>
        ))}
      </layout>
    </Tray>
  </Question>
);

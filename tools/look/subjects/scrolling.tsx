import {
  Align,
  Button,
  Component,
  handler,
  Label,
  ListItem,
  type Node,
  PageIndicator,
  PageView,
  ref,
  ScrollView,
  VirtualList,
} from '#engine';

class Page extends Component {
  protected override onLoad(): void {
    const list = this.node.getComponentInChildren(VirtualList)!;
    list.sizes = Object.fromEntries(Array.from({ length: 1000 }, (_, i) => [i * 5, 200]));
    list.itemCount = 5000;
  }

  onRender(item: Node, index: number): void {
    item.getComponentInChildren(Label)!.text = `第 ${index} 行`;
  }
}

const row = (
  <sprite name="Row" picture="Texture/ui/row" width={620} height={120}>
    <ListItem />
    <label size={44} y={4} />
    <sprite name="Go" picture="Texture/ui/button-green" width={110} height={84} x={230} y={3}>
      <Button pressed="Texture/ui/button-green-pressed" />
    </sprite>
  </sprite>
);

export default (
  <node name="Scrolling">
    <Align left={0} right={0} top={0} bottom={0} />
    <Page />
    <sprite name="List" picture="Texture/ui/panel" width={720} height={900} y={300}>
      <ScrollView content={ref('view/content')} />
      <VirtualList item={row} spacing={14} render={handler('/', Page, 'onRender')} />
      <mask name="view" shape="rounded" radius={40} width={680} height={860} y={5}>
        <node name="content" width={620} />
      </mask>
    </sprite>
    <sprite name="Book" picture="Texture/ui/panel" width={720} height={400} y={-420}>
      <PageView content={ref('view/content')} indicator={ref('Dots', PageIndicator)} />
      <mask name="view" shape="rounded" radius={40} width={680} height={360} y={5}>
        <node name="content">
          {(['green', 'orange', 'blue', 'red'] as const).map((tone) => (
            <sprite picture={`Texture/ui/button-${tone}`} width={500} height={250} />
          ))}
        </node>
      </mask>
      <node name="Dots" y={-150}>
        <PageIndicator picture="Texture/ui/button-orange" cellSize={24} />
      </node>
    </sprite>
  </node>
);

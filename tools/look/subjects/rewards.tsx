import { Button, Component, handler, Label, Mask, type Prefab, ref, Sprite } from '#engine';
import { assets } from '#engine/assets/index';
import { collectionAni } from '#script/app/widgets/CoinCollect';
import { Fluxay } from '#script/app/widgets/Fluxay';
import { Rotate3D } from '#script/app/widgets/Rotate3D';
import { DashFrame } from '#script/data/tools/DashFrame';

/** Tap "Chest": ten coins fly into the counter. */
class Reward extends Component {
  private gold = 90;

  protected override start(): void {
    this.node.getComponentInChildren(DashFrame)!.drawFrame();
  }

  async onOpen(): Promise<void> {
    const counter = this.node.getChildByName('Counter')!;
    await collectionAni({
      startNode: this.node.getChildByName('Chest')!,
      endNode: counter.getChildByName('Coin')!,
      count: 10,
      timeScale: 1.5,
      prefab: (await assets.load('Prefabs/FlyCoin', 'prefab')) as Prefab,
      perComplete: (amount) => {
        this.gold += amount;
        counter.getComponentInChildren(Label)!.text = String(this.gold);
      },
    });
  }
}

export default (
  <node name="Rewards">
    <Reward />
    <sprite name="Counter" picture="Texture/ui/panel" width={260} height={110} x={-200} y={420}>
      <sprite name="Coin" picture="Texture/ui/coin" x={-80} />
      <label text="90" size={44} x={30} />
    </sprite>
    <sprite name="Chest" picture="Texture/PageHomeNewDecoration/img_box_receive" y={0}>
      <Button handlers={[handler('/', Reward, 'onOpen')]} />
    </sprite>
    <sprite name="Shine" picture="Texture/ui/star" x={220} y={400}>
      <Rotate3D />
    </sprite>
    <sprite name="Sweep" y={-250}>
      <Mask />
      <Fluxay
        content={ref('Content', Sprite)}
        light={ref('Light', Sprite)}
        contentSf="Texture/ui/button-orange"
        lightSf="Texture/ui/star"
        fluxayTime={1}
        intervalTime={0.2}
      />
      <sprite name="Content" />
      <sprite name="Light" />
    </sprite>
    <node name="Frame" width={300} height={120} y={-420}>
      <DashFrame strokeColor="#ff8a3c" />
    </node>
  </node>
);

import {
  Align,
  Button,
  Component,
  Graphics,
  ProgressBar,
  ref,
  Slider,
  Sprite,
  Toggle,
  ToggleGroup,
} from '#engine';

/** Draws one of each. */
class Drawing extends Component {
  protected override onLoad(): void {
    const pen = this.getComponent(Graphics)!;
    pen.lineWidth = 8;
    pen.lineCap = 'round';
    pen.strokeColor = '#42afe3';
    pen.moveTo(-300, 0).lineTo(-250, 60).lineTo(-200, 0).stroke();
    pen.fillColor = '#ff9a2e80';
    pen.roundRect(-170, 0, 100, 60, 20).fill().stroke();
    pen.moveTo(50, 0).arc(0, 0, 50, 0, Math.PI).stroke();
    pen.moveTo(80, 0).quadraticCurveTo(130, 120, 180, 0).stroke();
    pen.circle(250, 30, 30).fill();
  }
}

function Choice({ name, x }: { name: string; x: number }) {
  return (
    <sprite name={name} picture="Texture/ui/button-cream" width={120} height={116} x={x}>
      <Toggle checkMark={ref('Mark')} />
      <sprite name="Mark" picture="Texture/ui/button-green" width={60} height={60} y={5} />
    </sprite>
  );
}

export default (
  <node name="Widgets">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture="Texture/ui/panel" width={740} height={1400} />
    <graphics name="Drawing" y={560}>
      <Drawing />
    </graphics>
    <richtext
      y={420}
      size={40}
      wrap={600}
      text="您选择的年级为: <color=#ff7700><b>二年级</b></color>,当前系统检测到<size=64>您目前在</size>: <color=#88979c><b>一年级</b></color><br/><outline=#ff9a2e,5><color=#ffffff>描边</color></outline> &lt;b&gt;"
    />
    <node name="Group" y={200}>
      <ToggleGroup />
      <Choice name="One" x={-200} />
      <Choice name="Two" x={0} />
      <Choice name="Three" x={200} />
    </node>
    <sprite name="Progress" picture="Texture/ui/pill" width={500} height={60} y={60}>
      <ProgressBar bar={ref('Bar', Sprite)} progress={0.4} />
      <sprite name="Bar" picture="Texture/ui/button-orange" width={480} height={44} x={-240} anchorX={0} />
    </sprite>
    <sprite
      name="Ring"
      picture="Texture/ui/button-blue"
      type="simple"
      width={120}
      height={120}
      y={-60}
      fillType="radial"
      fillRange={0.7}
    />
    <sprite name="Slider" picture="Texture/ui/pill" width={500} height={50} y={-180}>
      <Slider handle={ref('Handle')} progress={0.3} />
      <sprite name="Handle" picture="Texture/ui/button-green" width={80} height={80} />
    </sprite>
    <sprite picture="Texture/ui/row" width={500} height={100} y={-320}>
      <editbox
        name="Phone"
        placeholder="请输入手机号"
        mode="number"
        maxLength={11}
        width={500}
        height={90}
        y={4}
      />
    </sprite>
    <sprite picture="Texture/ui/row" width={500} height={100} y={-440}>
      <editbox name="Name" text="小明 Tom" width={500} height={90} y={4} />
    </sprite>
    <sprite picture="Texture/ui/button-green" width={240} height={116} y={-580}>
      <Button pressed="Texture/ui/button-green-pressed" />
      <label text="确定" color="#ffffff" y={5} />
    </sprite>
  </node>
);

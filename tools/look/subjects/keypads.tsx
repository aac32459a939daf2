import { Align, Component, Prefab } from '#engine';
import { KeyboardView } from '#script/question/frame/keypad/KeyboardView';
import keypad from '../../../assets/resources/Prefabs/TopicViews/KeyboardView.tsx';

const prefab = new Prefab('KeyboardView', keypad);

class ShowPad extends Component {
  type = 0;
  protected override onLoad(): void {
    this.node.addChild(prefab.instantiate()).getComponent(KeyboardView)!.switchKeyboard(this.type);
  }
}

/** The pads for signs, and the one with a decimal point. */
export default (
  <sprite picture="Texture/backdrop/sky" type="simple">
    <Align left={0} right={0} top={0} bottom={0} />
    {[1, 4, 81].map((type, i) => (
      <node width={768} height={800}>
        <Align bottom={[0, 470, 812][i]} />
        <ShowPad type={type} />
      </node>
    ))}
  </sprite>
);

import { Label, ref } from '#engine';
import { InputBox } from '#script/spare/widgets/InputBox';
import { INK } from '../../pieces/question/cells.tsx';

export default (
  <node name="InputBox" width={120} height={136}>
    <InputBox
      bg={ref('border')}
      ask={ref('ask')}
      bgUnfocused={ref('bg_unfocused')}
      askUnfocused={ref('ask_unfocused')}
      wrongBorder={ref('img_wrong')}
      txt={ref('text', Label)}
    />
    <sprite name="bg_unfocused" picture="Texture/art/a-wait" />
    <node name="ask_unfocused" />
    <sprite name="border" picture="Texture/art/a-next" active={false} />
    <label name="ask" text="?" size={84} color={INK.sign} active={false} />
    <sprite name="img_wrong" picture="Texture/art/a-wrong" active={false} />
    <label name="text" size={104} color={INK.given} active={false} />
  </node>
);

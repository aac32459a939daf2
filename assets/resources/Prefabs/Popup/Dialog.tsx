import { Align, handler, Label, ref, Sprite } from '#engine';
import { Dialog, DialogIp } from '#script/app/popups/Dialog';
import { CloseButton, CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const poses = [
  { ip: DialogIp.MungNormal, img: 'Texture/dialog/mung-normal' },
  { ip: DialogIp.MungHappy, img: 'Texture/dialog/mung-happy' },
  { ip: DialogIp.MungSad, img: 'Texture/dialog/mung-sad' },
  { ip: DialogIp.Doctor, img: 'Texture/dialog/doctor' },
] as const;

/** The panel follows the texts; the speaker stands on its upper edge. */
export default (
  <node name="Dialog" width={768} height={1663}>
    <Dialog
      container={ref('fit/Body/container')}
      content={ref('fit/Body/content')}
      ipSp={ref('fit/Body/container/ip', Sprite)}
      ipStand={ref('fit/Body/content/stand')}
      ipConfigs={poses}
      title={ref('fit/Body/content/title', Label)}
      msg={ref('fit/Body/content/msg', Label)}
      negativeNode={ref('fit/Body/container/btns/btn_negative')}
      positiveNode={ref('fit/Body/container/btns/btn_positive')}
      closeNode={ref('fit/Body/container/btn_close')}
    />
    <Shade name="mask" opacity={255} />
    <PopupBody>
      <sprite name="container" picture="Texture/ui/panel" width={620} height={440}>
        <sprite name="ip" picture="Texture/dialog/mung-normal" anchorY={0} scale={1.2} active={false}>
          <Align top={-222} />
        </sprite>
        <layout name="btns" type="row" resize="container" spacingX={40} height={116}>
          <Align centerX={0} bottom={54} />
          <CreamButton
            name="btn_negative"
            textName="txt"
            text="取消"
            width={280}
            active={false}
            handlers={[handler('/', Dialog, 'onClickNegativeBtn')]}
          />
          <GreenButton
            name="btn_positive"
            textName="txt"
            text="确定"
            width={280}
            active={false}
            handlers={[handler('/', Dialog, 'onClickPositiveBtn')]}
          />
        </layout>
        <CloseButton name="btn_close" active={false} handlers={[handler('/', Dialog, 'onClickColse')]} />
      </sprite>
      <layout
        name="content"
        type="column"
        resize="container"
        width={620}
        paddingTop={64}
        paddingBottom={210}
        spacingY={20}
      >
        <node name="stand" height={56} active={false} />
        <label name="title" text="标题" size={54} wrap={500} active={false} />
        <label
          name="msg"
          text="内容内容内容内容内容内容内容内容内容内容"
          size={44}
          lineHeight={60}
          wrap={500}
          active={false}
        />
      </layout>
    </PopupBody>
  </node>
);

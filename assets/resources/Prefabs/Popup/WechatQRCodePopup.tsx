import { handler, ref, Sprite } from '#engine';
import { WechatQRCodePopup } from '#script/activity/ads/WechatQRCodePopup';
import { CloseButton } from '../pieces/buttons.tsx';
import { Panel } from '../pieces/panels.tsx';
import { Showcase } from '../pieces/popups.tsx';

/** Asks parents to aim their telephone at a code. */
export default (
  <node name="WechatQRCodePopup">
    <WechatQRCodePopup QR_sprite={ref('fit/Body/CodeFrame/QR_sprite', Sprite)} />
    <Showcase y={-90}>
      <node name="Body">
        <sprite name="ip" picture="Texture/dialog/mung-normal" scale={1.15} y={520} />
        <Panel width={680} height={850}>
          <CloseButton name="btn_close" handlers={[handler('/', WechatQRCodePopup, 'btn_close')]} />
        </Panel>
        <label
          text={'关注公众号，随时掌握孩子\n学习反馈与进度哦'}
          size={40}
          lineHeight={58}
          x={-36}
          y={306}
        />
        <sprite picture="Texture/ui/field-sunk" width={612} height={86} y={182}>
          <label
            text="打开微信 ｜ 扫一扫｜ 扫描下方二维码"
            size={34}
            width={580}
            height={60}
            shrink
            color="#8a6a45"
          />
        </sprite>
        <sprite name="CodeFrame" picture="Texture/achievements/code-frame" width={460} height={460} y={-126}>
          <sprite name="QR_sprite" type="contain" width={380} height={380} />
        </sprite>
      </node>
    </Showcase>
  </node>
);

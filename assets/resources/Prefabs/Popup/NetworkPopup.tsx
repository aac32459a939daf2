import { Align, Label, ref } from '#engine';
import { NetworkPopupScript } from '#script/net/transport/NetworkPopupScript';
import { CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade, Speaker } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

/** The mascot is sorry that nothing came; the buttons close up when there is no way to cancel. */
export default (
  <node name="NetworkPopup" width={768} height={1663}>
    <NetworkPopupScript
      content_label={ref('fit/Body/PromptBox/Content/Label', Label)}
      cacelBtnNode={ref('fit/Body/PromptBox/Layout/Backup')}
    />
    <Shade name="mask" opacity={255} />
    <PopupBody>
      <Panel name="PromptBox" height={500}>
        <Speaker picture="Texture/dialog/mung-sad" />
        <node name="Content" y={32}>
          <label name="Label" size={44} lineHeight={60} wrap={480} />
        </node>
        <layout name="Layout" type="row" resize="container" spacingX={40} height={116}>
          <Align centerX={0} bottom={54} />
          <CreamButton name="Backup" text="取消" size={46} width={240} />
          <GreenButton name="Retry" text="重试" size={46} width={240} />
        </layout>
      </Panel>
    </PopupBody>
  </node>
);

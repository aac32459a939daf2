import { UploadLogPopup } from '#script/user/settings/UploadLogPopup';
import { GreenButton } from '../pieces/buttons.tsx';
import { PageGround } from '../pieces/pages.tsx';
import { Panel } from '../pieces/panels.tsx';

export default (
  <node name="UploadLogPopup" width={768} height={1663}>
    <PageGround title="上传日志" />
    <UploadLogPopup />
    <Panel height={600} y={-10}>
      <sprite name="Picture" picture="Texture/settings/upload" y={90} />
      <GreenButton name="UploadBtn" text="上传" width={360} y={-180} />
    </Panel>
  </node>
);

import { Align, Component } from '#engine';
import { Dialog, DialogIp } from '#script/app/popups/Dialog';
import { PopupManager } from '#script/app/popups/PopupManager';
import { ToastManager } from '#script/app/popups/ToastManager';
import { PopupResPath } from '#script/data/paths';

class Opener extends Component {
  protected override start(): void {
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
      dialog
        ?.setIp(DialogIp.MungNormal)
        .setMessage('小朋友，更新到最新版本会有更好的体验哦！')
        .setNegativeButton('取消')
        .setPositiveButton('更新', () => ToastManager.Instance.showToast('小朋友，要先完成前面的关卡哦！'))
        .setCloseButton(),
    );
  }
}

export default (
  <sprite picture="Texture/backdrop/sky">
    <Align left={0} right={0} top={0} bottom={0} />
    <Opener />
  </sprite>
);

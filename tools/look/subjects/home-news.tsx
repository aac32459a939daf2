import { Component } from '#engine';
import { PopupManager } from '#script/app/popups/PopupManager';
import { PopupResPath } from '#script/data/paths';
import { UpdateAnnouncementPopup } from '#script/home/announcement/UpdateAnnouncementPopup';

const LINES = [
  '地图有了四个新世界：农场、大海、高山和星空。',
  '闯关以后宝箱会打开。',
  '小绿豆陪你一起走，每一关都有新的小动物等着你来认识。',
];

class Open extends Component {
  protected override start(): void {
    PopupManager.Instance.Popup(PopupResPath.UpdateAnnouncementPopup, UpdateAnnouncementPopup, (popup) =>
      popup?.refreshData(LINES),
    );
  }
}

export default (
  <node name="News">
    <Open />
  </node>
);

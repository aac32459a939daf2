import { Align, Label, Layout, Prefab, ref } from '#engine';
import { UpdateAnnouncementItem } from '#script/home/announcement/UpdateAnnouncementItem';
import { UpdateAnnouncementPopup } from '#script/home/announcement/UpdateAnnouncementPopup';
import { CloseButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade, Speaker } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const WIDTH = 540;

const item = (
  <layout name="UpdateAnnouncementItems" type="row" resize="container" spacingX={18} width={WIDTH}>
    <UpdateAnnouncementItem number={ref('NumIcon/Content', Label)} content={ref('Content', Label)} />
    <sprite name="NumIcon" picture="Texture/home/number">
      <label name="Content" size={34} color="#ffffff" y={2} />
    </sprite>
    <label name="Content" size={38} lineHeight={52} wrap={WIDTH - 74} align="left" />
  </layout>
);

export default (
  <node name="UpdateAnnouncementPopup" width={768} height={1663}>
    <UpdateAnnouncementPopup
      ItemPrefab={new Prefab('UpdateAnnouncementItems', item)}
      bg={ref('fit/Body/Bg')}
      list={ref('fit/Body/Bg/content', Layout)}
    />
    <Shade />
    <PopupBody>
      <Panel name="Bg" width={660} height={600}>
        <Speaker picture="Texture/dialog/mung-happy" />
        <label name="title" text="更新啦" size={54}>
          <Align top={116} centerX={0} />
        </label>
        <layout name="content" type="column" resize="container" width={WIDTH} spacingY={16} />
        <GreenButton name="GoBtn" text="去看看" width={320}>
          <Align bottom={44} centerX={0} />
        </GreenButton>
        <CloseButton name="CloseBtn" />
      </Panel>
    </PopupBody>
  </node>
);

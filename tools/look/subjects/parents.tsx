import { Align } from '#engine';
import { TabBar } from '../../../assets/resources/Prefabs/pieces/bars.tsx';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import {
  Card,
  Column,
  Film,
  Invitation,
  QuietGround,
  Tool,
  TYPE,
} from '../../../assets/resources/Prefabs/pieces/study/parents.tsx';

export default (
  <node name="PageParentsCenter">
    <Align left={0} right={0} top={0} bottom={0} />
    <QuietGround />
    <node name="User" width={768} height={140}>
      <Align top={44} centerX={0} />
      <sprite name="Avatar" picture="Texture/heads/bean" x={-294} y={6} />
      <label text="图米口算" size={44} color={TYPE.text} anchorX={0} x={-210} y={26} />
      <node name="LoginedNode">
        <label
          name="UserDesc"
          text="学号:80213345"
          size={32}
          color={TYPE.quiet}
          anchorX={0}
          x={-210}
          y={-26}
        />
        <sprite name="CopyNumberBtn" picture="Texture/study/copy" x={46} y={-26} />
      </node>
      <TileButton name="SettingBtn" sign="settings" x={314} y={4} />
    </node>
    <Column top={206} bottom={170}>
      <Card>
        <node width={672} height={164}>
          <layout type="row" resize="container">
            <Tool name="RatingBtn" picture="Texture/parents/rating" text="定级" />
            <Tool name="Achievement" picture="Texture/parents/achievement" text="成就" />
            <Tool name="BookPrint" picture="Texture/parents/print" text="口算册" />
            <Tool name="TakePhotosToTheTopicBtn" picture="Texture/parents/photo" text="拍照判题" />
          </layout>
        </node>
      </Card>
      <node name="Banner" width={712} height={236}>
        <Invitation />
        <sprite picture="Texture/ui/dot-on" x={-24} y={-94} />
        <sprite picture="Texture/ui/dot-off" x={0} y={-94} />
        <sprite picture="Texture/ui/dot-off" x={24} y={-94} />
      </node>
      <Card name="Videos" title="益智视频">
        <node width={660} height={286}>
          <Film title="为什么一天有24小时" text="和绿豆一起看看时钟" cover="Texture/lessons/clock" x={-168} />
          <Film title="超市里的加法" text="三分钟学会凑整" cover="Texture/lessons/share" x={168} />
        </node>
      </Card>
      <Card name="LinkCourse" title="福利中心">
        <Invitation fresh scale={0.92} />
      </Card>
    </Column>
    <TabBar
      name="bottomBar"
      tabs={[
        { name: 'HomePage', text: '练习', picture: 'Texture/home/tab-practice' },
        { name: 'PVPPage', text: '对战', picture: 'Texture/home/tab-battle' },
        { name: 'ParentsCenterPage', text: '我的', picture: 'Texture/home/tab-parents' },
      ]}
    >
      <node />
    </TabBar>
  </node>
);

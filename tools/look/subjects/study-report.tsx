import encodeQR from 'qr';
import { Align, Component, Graphics } from '#engine';
import { CreamButton, GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import {
  Card,
  Column,
  Measure,
  QuietGround,
  RateRing,
  TYPE,
} from '../../../assets/resources/Prefabs/pieces/study/parents.tsx';

class Code extends Component {
  protected override onLoad(): void {
    const pen = this.getComponent(Graphics)!;
    const rows = encodeQR('study-report', 'raw', { ecc: 'high', border: 1 });
    const step = 176 / rows.length;
    pen.fillColor = '#3a2a1c';
    for (const [j, row] of rows.entries()) {
      for (const [i, dark] of row.entries())
        if (dark) pen.rect(i * step - 88, 88 - (j + 1) * step, step + 0.2, step + 0.2);
    }
    pen.fill();
  }
}

const SHARE = tablet ? 116 : 164;

export default (
  <node name="StudyReport">
    <Align left={0} right={0} top={0} bottom={0} />
    <QuietGround />
    <Column top={0} bottom={SHARE - 60} gap={22}>
      <node width={768} height={tablet ? 300 : 424}>
        <sprite picture="Texture/study/voyage" y={tablet ? -62 : 0} />
      </node>
      <Card>
        <label
          text={'宝贝在浩瀚的数学海洋中前了一大步，\n继续加油挑战下一个知识点吧！'}
          size={36}
          lineHeight={54}
          color={TYPE.text}
        />
        <sprite picture="Texture/ui/row-line" width={640} height={3} />
        <node width={640} height={96}>
          <sprite picture="Texture/heads/bean" x={-276} scale={0.68} />
          <label name="nickname" text="80213345" size={38} color={TYPE.text} anchorX={0} x={-216} y={22} />
          <label
            name="passTravels"
            text="坚持练习口算6关"
            size={30}
            color={TYPE.quiet}
            anchorX={0}
            x={-216}
            y={-24}
          />
          <sprite name="level" picture="Texture/study/badge-1" x={264} y={-6} scale={0.68} />
        </node>
      </Card>
      <Card>
        <node width={640} height={236}>
          <RateRing percent={92} x={-198} />
          <Measure name="correctNum" text="正确题数" parts={[['58', '道']]} x={126} y={58} />
          <Measure
            name="time"
            text="练习时长"
            parts={[
              ['6', '分'],
              ['12', '秒'],
            ]}
            x={126}
            y={-62}
          />
        </node>
      </Card>
      <Card title="我的学习收获">
        <node width={640} height={60}>
          <sprite picture="Texture/ui/check" width={44} height={44} x={-290} />
          <richtext
            name="knowledge_point"
            text="掌握<color=#f0872a>一年级</color>知识点“<color=#f0872a>20以内进位加法</color>”!"
            size={32}
            color={TYPE.text}
            anchorX={0}
            x={-250}
          />
        </node>
      </Card>
      <Card name="qrcodeNode">
        <node width={640} height={190}>
          <sprite picture="Texture/ui/field" width={190} height={190} x={-214} />
          <graphics x={-214}>
            <Code />
          </graphics>
          <label
            text={'长按识别\n领取4-9岁儿童口算册'}
            size={32}
            lineHeight={48}
            color={TYPE.text}
            align="left"
            anchorX={0}
            x={-84}
            y={30}
          />
          <label text="关注“图米口算”公众号" size={27} color={TYPE.quiet} anchorX={0} x={-84} y={-58} />
        </node>
      </Card>
    </Column>
    <sprite name="shareNode" picture="Texture/ui/tray-tabs" width={768} height={SHARE}>
      <Align bottom={0} />
      <CreamButton
        name="Friend"
        text="分享给好友"
        size={40}
        width={330}
        height={104}
        x={-176}
        y={tablet ? -2 : 8}
      />
      <GreenButton
        name="Circle"
        text="分享到朋友圈"
        size={40}
        width={330}
        height={104}
        x={176}
        y={tablet ? -2 : 8}
      />
    </sprite>
    <node width={84} height={84}>
      <Align left={28} top={44} />
      <sprite name="btnBack" picture="Texture/ui/tile-back" />
    </node>
  </node>
);

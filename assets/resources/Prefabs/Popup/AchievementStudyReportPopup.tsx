import { Align, Button, handler, Label, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { AchievementStudyReportPopup } from '#script/rewards/AchievementStudyReportPopup';
import { Glory, TitleRibbon } from '../pieces/achievements/badges.tsx';
import { GreenButton } from '../pieces/buttons.tsx';
import { Shade } from '../pieces/panels.tsx';

export default (
  <node name="AchievementStudyReportPopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.85} />
    <AchievementStudyReportPopup lblTitle={ref('fit/Body/TitleBar/labelTitle', Label)} />
    <Shade opacity={255} />
    <node name="Ground">
      <Align left={0} right={0} top={0} bottom={0} />
      <Button transition="none" handlers={[handler('/', AchievementStudyReportPopup, 'onTapClose')]} />
    </node>
    <node name="fit">
      <Glory y={170} />
      <figure name="spine" source="Figures/celebration" animation="play" y={130} />
      <node name="Body">
        <sprite name="badge" picture="Texture/achievements/title" scale={1.5} y={190} />
        <TitleRibbon text="完成1个知识点练习" width={600} y={-70} />
        <GreenButton
          name="Button-getReward"
          text="查看学习报告"
          size={46}
          width={400}
          height={124}
          y={-250}
          handlers={[handler('/', AchievementStudyReportPopup, 'onTapOpenStudyReport')]}
        />
      </node>
    </node>
  </node>
);

import { handler, Label, ref } from '#engine';
import { AchievementStudyReportPopup } from '#script/rewards/AchievementStudyReportPopup';
import { Glory, TitleRibbon } from '../pieces/achievements/badges.tsx';
import { GreenButton } from '../pieces/buttons.tsx';
import { Showcase } from '../pieces/popups.tsx';

export default (
  <node name="AchievementStudyReportPopup">
    <AchievementStudyReportPopup lblTitle={ref('fit/Body/TitleBar/labelTitle', Label)} />
    <Showcase onTap={handler('/', AchievementStudyReportPopup, 'onTapClose')}>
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
    </Showcase>
  </node>
);

import { Align, Label, ref } from '#engine';
import { ActiveBirdFirstPopup } from '#script/birds/ranks/ActiveBirdFirstPopup';
import { PosterColumn } from '#script/birds/ranks/PosterColumn';
import { RankBoard } from '#script/birds/ranks/RankBoard';
import { BottomList, PosterBlock, RankPanel, ScoreBlock } from '../pieces/birdRescue/rescue.tsx';
import { Shade } from '../pieces/panels.tsx';

export default (
  <node name="ActiveBirdFirstPopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <ActiveBirdFirstPopup
      column={ref('Column', PosterColumn)}
      TimeStr={ref('Column/Top1/Time/TimeStr', Label)}
      NoGoldDes={ref('Column/Top1/GoBtn/NoGoldDes')}
      GoldDes={ref('Column/Top1/GoBtn/GoldDes')}
      GoBtn={ref('Column/Top1/GoBtn')}
      BottomList={ref('Column/BottomList')}
      Top1={ref('Column/Top1')}
      Top2={ref('Column/Top2')}
      birdNum={ref('Column/Top2/Birds/birdNum', Label)}
      score={ref('Column/Top2/score', Label)}
      useTime={ref('Column/Top2/Time/useTime', Label)}
      RankBg={ref('Column/RankBg', RankBoard)}
    />
    <Shade opacity={255} />
    <layout name="Column" type="column" resize="container" spacingY={38} anchorY={1}>
      <PosterColumn list={ref('RankBg')} />
      <PosterBlock />
      <ScoreBlock />
      <RankPanel />
      <BottomList />
    </layout>
  </node>
);

import { ref } from '#engine';
import { TopicView2107 } from '#script/question/views/tree/race/TopicView2107';
import { LongClimbScene, longClimbParts } from '../../pieces/scenes/longClimb.tsx';

const chances = (
  <sprite name="Chances" picture="Texture/ui/pill" width={316} height={70} x={-58} y={-88}>
    {[-2, -1, 0, 1, 2].map((i) => (
      <sprite picture="Texture/tree/chance" scale={0.72} x={i * 54} y={1} />
    ))}
  </sprite>
);

export default (
  <LongClimbScene
    name="TopicView_2107"
    view={
      <TopicView2107
        {...longClimbParts}
        errorContainer={ref('TopBar/Chances')}
        sfError="Texture/tree/chance-lost"
      />
    }
    bar={{
      icon: 'Texture/scenery/sunflower',
      colour: 'orange',
      text: '0/30',
      progress: 0,
      children: chances,
    }}
    guide={[
      '选择正确答案，\n就可以帮助小鸟回家啦！',
      '答错题目，会失去拯救\n小鸟的机会哦～\n(一共有5次答错机会！)',
    ]}
    start={{ button: '开始游戏', text: '点击“开始游戏”，拯救更\n多小鸟，让它们回家吧！' }}
  />
);

import { TopicView1107 } from '#script/question/views/tree/race/TopicView1107';
import { INK } from '../../pieces/question/cells.tsx';
import { LongClimbScene, longClimbParts } from '../../pieces/scenes/longClimb.tsx';

export default (
  <LongClimbScene
    name="TopicView_1107"
    view={<TopicView1107 {...longClimbParts} />}
    bar={{
      icon: 'Texture/school/alarm-clock',
      colour: 'blue',
      text: '90',
      progress: 1,
      children: <label text="倒计时" size={28} color={INK.given} x={-100} y={1} />,
    }}
    guide={[
      '选择正确答案，\n就可以帮助小鸟回家！',
      '小勇士，我们时间有限！\n小鸟和鸟妈妈需要你，\n我们现在就出发吧！',
    ]}
    start={{ button: '准备好了' }}
    canLeaveStart
  />
);

import { Align } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import {
  Column,
  LessonRow,
  PageHead,
  QuietGround,
  TYPE,
} from '../../../assets/resources/Prefabs/pieces/study/parents.tsx';

const GRADES = ['幼儿园', '一年级', '二年级', '三年级'];
const CHOSEN = 1;
const LESSONS = [
  ['凑十法计算', '把一个数分一分', 'plus'],
  ['20以内退位减法', '不够减时怎么办', 'minus'],
  ['认识钟表', '时针和分针', 'clock'],
  ['比较大小', '大于、小于、等于', 'compare'],
  ['100以内的加减法', '从个位算起', 'column'],
  ['认识图形', '三角形、正方形和圆', 'shapes'],
] as const;

export default (
  <node name="TeachingVideoList">
    <Align left={0} right={0} top={0} bottom={0} />
    <QuietGround />
    <PageHead title="知识点讲解" />
    <node name="Tabs" width={768} height={200}>
      <Align top={166} centerX={0} />
      {GRADES.map((text, i) => (
        <sprite
          picture={`Texture/study/tab-${i}${i === CHOSEN ? '-on' : ''}` as PicturePath}
          x={(i - 1.5) * 180}
        >
          <label text={text} size={32} y={-54} color={i === CHOSEN ? TYPE.text : '#7FA3B7'} />
        </sprite>
      ))}
    </node>
    <Column top={380} gap={10}>
      {LESSONS.map(([title, text, cover]) => (
        <LessonRow title={title} text={text} cover={`Texture/lessons/${cover}`} />
      ))}
    </Column>
  </node>
);

import { Align, Button, handler, Label, Prefab, ref, ScrollView, Sprite, Toggle, ToggleGroup } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TeachingVideoList } from '#script/parents/lessons/TeachingVideoList';
import { TeachingVideoListItem } from '#script/parents/lessons/TeachingVideoListItem';
import { GreenButton } from '../pieces/buttons.tsx';
import { CARD_WIDTH, Column, PageHead, QuietGround, TYPE } from '../pieces/study/parents.tsx';

const GRADES = ['幼儿园', '一年级', '二年级', '三年级'];

/** Kindergarten has one grade, primary school three. */
const look = (grade: number) => ({
  focus: `Texture/study/tab-${grade}-on` as PicturePath,
  unfocus: `Texture/study/tab-${grade}` as PicturePath,
});

const row = (
  <sprite name="TeachingVideoListItem" picture="Texture/ui/row" width={CARD_WIDTH} height={220}>
    <TeachingVideoListItem icon={ref('icon', Sprite)} title={ref('title', Label)} desc={ref('desc', Label)} />
    <sprite name="icon" picture="Texture/lessons/plus" width={304} height={176} x={-182} y={4} />
    <node name="play" width={304} height={176} x={-182} y={4}>
      <Button handlers={[handler('/', TeachingVideoListItem, 'onClick')]} />
      <sprite picture="Texture/study/play" scale={0.62} x={114} y={-50} />
    </node>
    <label name="title" size={36} color={TYPE.text} anchorX={0} x={-6} y={68} />
    <label name="desc" size={28} color={TYPE.quiet} anchorX={0} x={-6} y={24} />
    <GreenButton
      name="Practice"
      text="练一练"
      size={40}
      width={190}
      height={92}
      x={236}
      y={-46}
      handlers={[handler('/', TeachingVideoListItem, 'onClickPractice')]}
    />
  </sprite>
);

export default (
  <node name="TeachingVideoList" width={768} height={1663}>
    <TeachingVideoList
      toggleContainer={ref('Tabs', ToggleGroup)}
      listNode={ref('ScrollView/view/content')}
      itemPfb={new Prefab('TeachingVideoListItem', row)}
      tabImgCfg={[[look(0)], [look(1), look(2), look(3)]]}
      scrollView={ref('ScrollView', ScrollView)}
      lvDouSad={ref('lvDouSad')}
    />
    <Align left={0} right={0} top={0} bottom={0} />
    <QuietGround />
    <PageHead title="知识点讲解" onBack={handler('/', TeachingVideoList, 'onTapClose')} />
    <layout name="Tabs" type="row" resize="container" height={170} spacingX={4}>
      <Align top={166} centerX={0} />
      <ToggleGroup checkHandlers={[handler('/', TeachingVideoList, 'onClickTab')]} />
      {GRADES.map((text, i) => (
        <node name="Tab" width={176} height={170}>
          <Toggle checkMark={ref('Checkmark')} />
          <sprite name="unfocus" picture={look(i).unfocus} />
          <label name="Name" text={text} size={32} y={-54} color="#7FA3B7" />
          <node name="Checkmark">
            <sprite name="focus" picture={look(i).focus} />
            <label name="Name" text={text} size={32} y={-54} color={TYPE.text} />
          </node>
        </node>
      ))}
    </layout>
    <Column top={352} gap={10} />
    <node name="lvDouSad" active={false}>
      <Align top={352} bottom={60} />
      <sprite picture="Texture/dialog/mung-sad" y={120} />
      <label
        text={'知识点精心打磨中，\n请小朋友和家长耐心等待一下～'}
        size={36}
        lineHeight={56}
        color={TYPE.quiet}
        y={-110}
      />
    </node>
  </node>
);

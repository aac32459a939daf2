import { Button, Figure, handler, Mask, PageView, Prefab, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { CustomIndicator } from '#script/app/widgets/CustomIndicator';
import { PadChange } from '#script/app/widgets/PadFitNodes';
import { TabView } from '#script/app/widgets/TabView';
import { PageAchievementBook } from '#script/rewards/book/PageAchievementBook';
import { badgePage, emptyPage, PAGE } from '../pieces/achievements/badges.tsx';
import { Meadow } from '../pieces/achievements/meadow.tsx';

const MARKS = ['battle', 'workbook', 'more'] as const;
const marks: PicturePath[] = MARKS.map((mark) => `Texture/achievements/mark-${mark}` as const);
const marksOff: PicturePath[] = MARKS.map((mark) => `Texture/achievements/mark-${mark}-off` as const);

const BOOK = { width: 654, height: 1096 };

export default (
  <node name="PageAchievementBook">
    <PageAchievementBook
      tabView={ref('book/bookNode/TabView', TabView)}
      pageView={ref('book/bookNode/PageView', PageView)}
      pageContents={[ref('book/bookNode/PageView/view/content')]}
      pbSinglePage={new Prefab('PageAchievementBookSinglePage', badgePage)}
      pbEmptyPage={new Prefab('PageAchievementBookEmpty', emptyPage)}
      indicator={ref('book/bookNode/Indicator', CustomIndicator)}
      spineHand={ref('book/bookNode/spineHand', Figure)}
    />
    <Meadow onBack={handler('/', PageAchievementBook, 'onTapClose')}>
      <node name="book" y={-85}>
        <PadChange values={{ y: -40 }} />
        <node name="bookNode" x={-40}>
          <PadChange values={{ scale: 0.65 }} />
          <sprite
            name="Bean"
            picture="Texture/dialog/mung-happy"
            scale={1.05}
            x={-30}
            y={BOOK.height / 2 + 74}
          />
          <node name="TabView" x={BOOK.width / 2 - 8} y={330}>
            <TabView
              tabButtons={MARKS.map((mark) => ref(mark, Button))}
              spriteTabImages={MARKS.map((mark) => ref(mark, Sprite))}
              spriteFrameSelected={marks}
              spriteFrameUnselected={marksOff}
            />
            {MARKS.map((mark, i) => (
              <sprite name={mark} picture={i ? marksOff[i]! : marks[0]!} anchorX={0} y={-i * 194}>
                <Button transition="none" />
              </sprite>
            ))}
          </node>
          <sprite name="Book" picture="Texture/achievements/book" {...BOOK} />
          <node name="PageView" {...PAGE} x={8} y={18}>
            <PageView content={ref('view/content')} />
            <node name="view" {...PAGE}>
              <Mask />
              <node name="content" />
            </node>
          </node>
          <node name="Indicator" x={8} y={-BOOK.height / 2 + 70}>
            <CustomIndicator picture="Texture/ui/dot-on" cellSize={22} spacing={16} />
          </node>
          <figure name="spineHand" source="Figures/swipeHand" y={-40} />
        </node>
      </node>
    </Meadow>
  </node>
);

/*
 * Puts questions of chosen sizes into a whole level frame and checks in world coordinates that
 * sheet, content, bean, tray and a hung button keep clear of each other. `ask` brings the view
 * into the frame, and the boxes are measured after that. The last tests turn to themes, whose
 * pictures may come later than the request, so they load one beforehand or let the stage advance
 * before they look.
 */
import { expect, test } from 'vitest';
import { assets, build, director, Node, Sprite } from '#engine';
import { Stage } from '#engine/testing/stage';
import { Question, QuestionFrame, Tray } from '../../../../resources/Prefabs/pieces/level/frame.tsx';
import { TOPICTYPE } from '../../../data/questions/topicTypes.ts';
import { ask } from '../../testing/ask.tsx';
import { TopicViewBase } from '../TopicViewBase.ts';
import { LevelFrame } from './LevelFrame.ts';

/**
 * With a tray of 0 no Tray child is built at all, so the frame reckons with a foot of 0.
 */
const question = (width: number, height: number, tray = 0) => (
  <Question name="Question" width={width} height={height}>
    <TopicViewBase />
    {tray > 0 && <Tray height={tray}>{[]}</Tray>}
  </Question>
);

/**
 * 1228 and 1229 lie on both sides of the step where the tray's scale changes from 0.72 to 1.
 */
const sizes = [1024, 1100, 1228, 1229, 1365, 1663];
/**
 * Width, height and tray. The third is wider than the 632 that a question may take, so it must
 * shrink to about 0.7.
 */
const contents = [
  [632, 180, 456],
  [632, 900, 440],
  [900, 300, 0],
  [300, 700, 232],
] as const;

test.each(sizes)('every question stands between the bean and the keys on a screen %i high', (height) => {
  for (const [width, tall, tray] of contents) {
    const { view, frame } = ask(question(width, tall, tray), 1, '', '', { height });
    const sheet = frame.sheet.boxInWorld;
    const content = view.node.boxInWorld;
    expect(sheet.y).toBeGreaterThanOrEqual(height <= 1228 ? 0.72 * tray : tray);
    expect(sheet.y + sheet.height).toBeLessThanOrEqual(height - 110 - 115);
    expect(content.y).toBeGreaterThan(sheet.y);
    expect(content.y + content.height).toBeLessThan(sheet.y + sheet.height);
    expect(content.width).toBeLessThanOrEqual(632.01);
    // The bean's y counts from the middle of the screen, the box from its lower edge, hence half
    // the height. The sheet's 12 extra units all lie below, so its upper rim still meets the bean.
    expect(frame.talk.node.y + height / 2).toBeCloseTo(sheet.y + sheet.height);
    const keys = view.node.getChildByName('Tray')?.boxInWorld;
    // The tray hangs in the scaled view, yet must come out unaffected by that scale: 456 gives 328
    // on a low screen, over the full 768.
    const foot = height <= 1228 ? Math.round(0.72 * tray) : tray;
    if (keys) expect([keys.x, keys.y, keys.width, keys.height].map(Math.round)).toEqual([0, 0, 768, foot]);
  }
});

test('a question that grows, and a window that changes, are fitted again', async () => {
  const { stage, view, frame } = ask(question(600, 200, 456), 1, '', '');
  const { scale } = view.node;
  // The size event fits the view at once, so the new scale can be read without advancing the
  // stage.
  view.node.height = 1500;
  expect(view.node.scale).toBeLessThan(scale);
  director.resize(768, 1024);
  await stage.advance(0.1);
  const { y, height } = frame.sheet.boxInWorld;
  expect([y >= 0.72 * 456, y + height <= 1024 - 226]).toEqual([true, true]);
  director.resize(768, 1663);
});

test.each([1024, 1663])('a button hangs where it covers nothing on a screen %i high', (height) => {
  for (const type of [TOPICTYPE.Topic66, TOPICTYPE.Topic110]) {
    const { view, frame } = ask(question(632, 900, 440), type, '', '', { height });
    // On the low screen `hang` scales this to 0.72, about 60 high, of which 46 may reach over the
    // sheet's rim.
    const button = frame.node.addChild(new Node('skip').setSize(150, 84));
    frame.hang(button);
    const { y, height: tall } = button.boxInWorld;
    const above = frame.sheet.active ? view.node.boxInWorld : frame.talk.speaker.boxInWorld;
    expect(frame.sheet.active).toBe(type === TOPICTYPE.Topic66);
    expect(y + tall).toBeLessThanOrEqual(above.y);
    // Keys and cards begin so far below the tray's edge.
    expect(y).toBeGreaterThan((height < 1200 ? 0.72 : 1) * 440 - 16);
  }
});

test('a theme that is asked for before the level stands is there from its first moment', async () => {
  // Once cached, the picture is set without waiting, so the look is right before any frame has
  // run.
  await assets.load('Texture/backdrop/sky-dusk');
  const frame = build(<QuestionFrame />);
  frame.getComponent(LevelFrame)!.updateTopicTheme(TOPICTYPE.Topic97);
  new Stage().show(frame);
  expect(frame.getChildByName('Sky')!.getComponent(Sprite)!.picture).toBe('Texture/backdrop/sky-dusk');
});

test('a scene brings its own land and sky, and may tell the task itself; another question has the usual ones back', async () => {
  const { frame, view, next, stage } = ask(question(600, 200), TOPICTYPE.Topic97, '', '');
  frame.talk.say('1');
  const looks = () => [
    frame.sheet.active,
    frame.talk.node.active,
    frame.node.getChildByName('Sky')!.getComponent(Sprite)!.spriteFrame?.name,
    frame.land.active,
  ];
  frame.updateTopicTheme(TOPICTYPE.Topic97);
  await stage.advance(0.1);
  expect(looks()).toEqual([false, true, 'Texture/backdrop/sky-dusk', true]);
  // The frame reads this when a view is shown, so it has to be set before `next`.
  view.showsTask = false;
  next('', '');
  frame.updateTopicTheme(TOPICTYPE.Topic99);
  await stage.advance(0.1);
  expect(looks()).toEqual([false, false, 'Texture/backdrop/sky', false]);
  // Two requests without a pause: a picture for the first that arrives late must not replace the
  // second's.
  frame.updateTopicTheme(TOPICTYPE.Topic93);
  frame.updateTopicTheme(TOPICTYPE.across_number);
  await stage.advance(0.1);
  // No view was shown since, so sheet and bean are left out.
  expect(looks().slice(2)).toEqual(['Texture/backdrop/sky', true]);
});

import { expect, test } from 'vitest';
import { build } from '#engine';
import { Stage } from '#engine/testing/stage';
import { BlankCell } from '../../../../resources/Prefabs/pieces/question/cells.tsx';
import { Blank } from './Blank.ts';

const showing = (blank: Blank) =>
  blank.node.children.filter((child) => child.active).map((child) => child.name);

test('a blank shows its text, whose turn it is, and the verdict', () => {
  const blank = build(<BlankCell focused={false} />).getComponent(Blank)!;
  new Stage().show(blank.node);
  expect(showing(blank)).toEqual(['background-unfocused', 'askBackground-unfocused']);
  blank.focused = true;
  expect(showing(blank)).toEqual(['background', 'askBackground']);
  blank.text = '7';
  expect([blank.label.text, showing(blank)]).toEqual(['7', ['background', 'label']]);
  blank.verdict = 'wrong';
  expect(showing(blank)).toEqual(['background', 'wrongFrame', 'label']);
  blank.clear();
  expect(showing(blank)).toEqual(['background', 'askBackground']);
});

test('a long answer fits a narrow blank', () => {
  const blank = build(<BlankCell text="12.75" />).getComponent(Blank)!;
  new Stage().show(blank.node);
  blank.node.setSize(70, 70);
  expect(blank.background.node.width).toBe(70);
  expect(blank.label.shownSize).toBeLessThan(30);
});

/*
 * Checks that two toggles under one group exclude each other, and in what order their own handlers
 * and the group's are run. Both kinds of handler lead to `Choice`, which notes the toggle's state
 * and also every toggle that is on at that moment, so a half-finished switch would show up in
 * `heard`.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, handler, type Node, ref, Toggle, ToggleGroup } from '../index.ts';
import { Stage } from '../testing/stage.ts';

let stage: Stage;
let heard: string[];

class Choice extends Component {
  onCheck(toggle: Toggle, data: string): void {
    const on = stage.canvas.getComponentsInChildren(Toggle).filter((other) => other.isChecked);
    // Two toggles on at once would read "of A,B", as the array is joined with commas.
    heard.push(`${toggle.node.name} ${toggle.isChecked} ${data} of ${on.map((other) => other.node.name)}`);
  }
}

const toggleOf = (name: string) => stage.find(name).getComponent(Toggle)!;

beforeEach(() => {
  stage = new Stage();
  heard = [];
  stage.show(
    <node name="Choice">
      <Choice />
      <node name="Group">
        <ToggleGroup checkHandlers={[handler('/', Choice, 'onCheck', 'group')]} />
        {['A', 'B'].map((name, i) => (
          <node name={name} width={100} height={100} x={i * 100}>
            <Toggle checkMark={ref('Mark')} checkHandlers={[handler('/', Choice, 'onCheck', 'own')]} />
            <node name="Mark" />
          </node>
        ))}
      </node>
    </node>,
  );
});

test('one of a group is on; everyone hears of it at once and sees the final state', async () => {
  const mark = (node: Node) => node.getChildByName('Mark')!.active;
  expect(mark(stage.find('A'))).toBe(false);
  await stage.tap('A');
  expect(heard).toEqual(['A true own of A', 'A true group of A']);
  heard = [];
  toggleOf('B').isChecked = true;
  // A is already off and B on before either is told, so even A's entry says "of B". The group's
  // handler runs last, and only for the toggle switched on.
  expect(heard).toEqual(['A false own of B', 'B true own of B', 'B true group of B']);
  expect([mark(stage.find('A')), mark(stage.find('B'))]).toEqual([false, true]);
});

test('a tap switches the last one off only where the group allows it', async () => {
  await stage.tap('A');
  // The second tap changes nothing, because the group does not let a tap switch off a toggle that
  // is on.
  await stage.tap('A');
  expect(toggleOf('A').isChecked).toBe(true);
  stage.find('Group').getComponent(ToggleGroup)!.allowSwitchOff = true;
  await stage.tap('A');
  expect(stage.find('Group').getComponent(ToggleGroup)!.checked).toBeNull();
});

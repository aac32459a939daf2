/*
 * Plays taps, drags and raw touches on a staged button and compares, in order, what its handlers
 * and the node's "click" report. Each test starts with a new stage and an empty `heard`, which the
 * `Screen` handler and the listener added in `show` both fill. The last test builds a sprite
 * button of its own and compares pictures and outline colours instead.
 */
import { beforeEach, expect, test } from 'vitest';
import { Button, Component, Handler, handler, Label, type Node, ref, Sprite, touches } from '../index.ts';
import { Stage } from '../testing/stage.ts';

let stage: Stage;
let heard: string[];

class Screen extends Component {
  button: Button = null!;

  onTapClose(event: { target: Node }, data: string): void {
    heard.push(`${event.target.name} ${data}`);
  }
}

beforeEach(() => {
  stage = new Stage();
  heard = [];
});

function show(): Button {
  stage.show(
    <node name="Screen">
      <Screen button={ref('Close', Button)} />
      <button name="Close" width={100} height={50} handlers={[handler('/', Screen, 'onTapClose', '7')]}>
        <node name="Inner" width={20} height={20} y={10} />
      </button>
    </node>,
  );
  const button = stage.find('Close').getComponent(Button)!;
  button.node.on('click', (clicked: Button) => heard.push(`click ${clicked === button}`));
  return button;
}

test('a tap runs the handlers as they stand, then tells the node', async () => {
  const button = show();
  await stage.tap('Close');
  expect(heard).toEqual(['Close 7', 'click true']);
  heard = [];
  const kept = button.handlers;
  button.handlers = [];
  await stage.tap('Close');
  expect(heard).toEqual(['click true']);
  heard = [];
  // The second handler has no data, which becomes an empty string, so its entry is "Close " with a
  // trailing space.
  button.handlers = [...kept, new Handler(stage.find('Screen').getComponent(Screen)!, 'onTapClose')];
  await stage.tap('Close');
  expect(heard).toEqual(['Close 7', 'Close ', 'click true']);
});

test('a finger that leaves, a thumb that rests there, and a button that is off give no click', async () => {
  const button = show();
  await stage.drag('Close', { x: 384, y: 1200 });
  expect(heard).toEqual([]);

  const { x, y } = button.node.worldPosition;
  touches.start(1, x, y);
  // The later finger takes the button over, so its end gives the click; the end of the first no
  // longer matches the held touch and adds nothing.
  touches.start(2, x + 9, y);
  touches.end(2, x + 9, y);
  const clicked = ['Close 7', 'click true'];
  expect(heard).toEqual(clicked);
  touches.end(1, x, y);
  expect(heard).toEqual(clicked);
  heard = [];

  touches.start(1, x, y);
  // Switching the button off drops the held touch, so the finger's end finds nothing to finish.
  button.interactable = false;
  touches.end(1, x, y);
  await stage.tap('Close');
  expect(heard).toEqual([]);
  button.interactable = true;
  button.enabled = false;
  await stage.tap('Close');
  expect(heard).toEqual([]);
});

test('of two buttons in one another the inner one has the tap, even where it is off', async () => {
  const outer = show();
  const inner = stage.find('Inner').addComponent(Button);
  inner.node.on('click', () => heard.push('inner'));
  await stage.tap('Inner');
  expect(heard).toEqual(['inner']);
  // A button that is off still marks the touch as taken before it checks its own state, so the
  // outer one ignores it.
  inner.interactable = false;
  await stage.tap('Inner');
  expect(heard).toEqual(['inner']);
  // 40 from the middle is beyond the inner node's half width of 10 but within the outer one's 50.
  await stage.tap({ x: outer.node.worldPosition.x + 40, y: outer.node.worldPosition.y });
  expect(heard).toContain('Close 7');
});

test('pressed and disabled show their pictures; one that code sets meanwhile stays', async () => {
  const node = stage.show(
    <sprite picture="Texture/ui/button-green" width={200} height={100}>
      <Button pressed="Texture/ui/button-green-pressed" disabled="Texture/ui/button-grey" />
      <label text="OK" outlineWidth={3} outlineColor="#3d9a2b" />
    </sprite>,
  );
  const rim = () => node.getComponentInChildren(Label)!.outlineColor;
  const button = node.getComponent(Button)!;
  const picture = () => node.getComponent(Sprite)!.picture;
  const { x, y } = node.worldPosition;
  touches.start(1, x, y);
  expect(picture()).toBe('Texture/ui/button-green-pressed');
  // 300 up is far past the half height of 50: the picture goes back to normal though the finger is
  // still down.
  touches.move(1, x, y + 300);
  expect(picture()).toBe('Texture/ui/button-green');
  touches.end(1, x, y + 300);
  button.interactable = false;
  expect(picture()).toBe('Texture/ui/button-grey');
  expect(rim()).not.toBe('#3d9a2b');
  // While the grey picture is worn, a new normal one is only stored; it appears once the button is
  // on again.
  button.normal = 'Texture/ui/button-blue';
  expect(picture()).toBe('Texture/ui/button-grey');
  button.interactable = true;
  expect(picture()).toBe('Texture/ui/button-blue');
  expect(rim()).toBe('#3d9a2b');
  expect(node.width).toBe(200);
});

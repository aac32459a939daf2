import { expect, test } from 'vitest';
import { Cover, Node } from '../index.ts';
import { Stage } from '../testing/stage.ts';

test('what lies below a page that fills the screen is not drawn, and comes back with its end', async () => {
  const stage = new Stage();
  const map = stage.show(<node name="Map" />);
  const layer = stage.show(<node name="PopupLayer" />);
  const toast = stage.show(<node name="Toast" />);
  const page = (name: string) => (
    <node name={name}>
      <node name="Ground" width={768} height={1663}>
        <Cover />
      </node>
      <node name="Text" />
    </node>
  );
  const hidden = async () => {
    await stage.advance(0);
    return [...stage.canvas.walk()].filter((node) => node.covered).map((node) => node.name);
  };
  const first = layer.addChild(stage.show(page('First')));
  expect(await hidden()).toEqual(['Map']);
  const second = layer.addChild(stage.show(page('Second')));
  expect(await hidden()).toEqual(['Map', 'First']);
  first.destroy();
  expect(await hidden()).toEqual([]);
  expect(await hidden()).toEqual(['Map']);

  // A page on its way in covers nothing yet, nor does one that is not seen itself.
  second.scale = 0.9;
  expect(await hidden()).toEqual([]);
  second.scale = 1;
  second.shown = false;
  expect(await hidden()).toEqual([]);
  second.shown = true;
  stage.canvas.insertChild(new Node('New'), 0);
  toast.siblingIndex = 0;
  expect(await hidden()).toEqual(['Toast', 'New', 'Map']);
  toast.siblingIndex = -1;
  second.active = false;
  expect(await hidden()).toEqual([]);
  expect(map.shown).toBe(true);
});

/*
 * Checks a slider, a progress bar and an input blocker on small staged trees, by the numbers they
 * produce and by which nodes hear a touch. Each test builds its own stage, since they share no
 * state.
 */
import { expect, test } from 'vitest';
import { BlockInput, ProgressBar, ref, Slider, Sprite, tween } from '../index.ts';
import { Stage } from '../testing/stage.ts';

test('the handle follows the finger up to the ends, and nobody else gets the touch', async () => {
  const stage = new Stage();
  const heard: number[] = [];
  const page = stage.show(
    <node name="Page" width={400} height={400}>
      <node name="Slider" width={200} height={50}>
        <Slider handle={ref('Handle')} />
        <node name="Handle" width={50} height={50} />
      </node>
    </node>,
  );
  const slider = stage.find('Slider');
  slider.on('slide', ({ progress }: Slider) => heard.push(progress));
  // The page would record -1 for a move that reached it; the slider claims the touch at its start,
  // so none does.
  page.on('touch-move', () => heard.push(-1));
  await stage.drag('Slider', { x: 384 + 500, y: 831 }, 0.04);
  // The touch starts in the middle of the track, (0 + 100) / 200 = 0.5, then runs past the end and
  // is held at 1. An unchanged value raises no "slide".
  expect(heard).toEqual([0.5, 1]);
  expect(stage.find('Handle').x).toBe(100);
});

test('a bar is as long as its part, can be tweened and takes no nonsense', async () => {
  const stage = new Stage();
  const node = stage.show(
    <node>
      <ProgressBar progress={0.5} bar={ref('Bar', Sprite)} />
      <sprite name="Bar" width={300} height={20} />
    </node>,
  );
  const bar = node.getComponent(ProgressBar)!;
  // The full length is read from the bar's width of 300 before it is first shortened, so half is
  // 150.
  expect(stage.find('Bar').width).toBe(150);
  tween(bar).to(0.1, { progress: 1 }).start();
  await stage.advance(0.2);
  expect(stage.find('Bar').width).toBe(300);
  bar.progress = Number.NaN;
  expect(stage.find('Bar').width).toBe(0);
  // Setting the mode redraws nothing by itself; the next `progress` applies it, with 7 cut to 1.
  bar.mode = 'filled';
  bar.progress = 7;
  expect(bar.bar!.fillRange).toBe(1);
});

test('an input blocker keeps touches from what lies below and around it', async () => {
  const stage = new Stage();
  const heard: string[] = [];
  const around = stage.show(
    <node name="Around" width={400} height={400}>
      <node name="Below" width={100} height={100} />
      <node name="Popup" width={200} height={200}>
        <BlockInput />
        <node name="Inside" width={50} height={50} />
      </node>
    </node>,
  );
  for (const node of [around, stage.find('Below'), stage.find('Inside')])
    node.on('touch-end', () => heard.push(node.name));
  await stage.tap('Inside');
  // 40 from the middle misses "Inside", which reaches 25, but would hit "Below", which reaches 50,
  // if the popup were not over it.
  await stage.tap({ x: 384 + 40, y: 831 });
  expect(heard).toEqual(['Inside']);
  stage.find('Popup').getComponent(BlockInput)!.enabled = false;
  await stage.tap({ x: 384 + 40, y: 831 });
  expect(heard).toEqual(['Inside', 'Below', 'Around']);
});

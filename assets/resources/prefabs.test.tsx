import { beforeAll, expect, test } from 'vitest';
import { assets, build, Component, Label, type Prefab, ref } from '#engine';
import { defineResources } from './index.ts';

let prefabs: Prefab[];
beforeAll(async () => {
  defineResources();
  prefabs = await assets.loadDir('Prefabs', 'prefab');
});

class Card extends Component {
  title!: Label;
}

test('every prefab finds what its components are bound to', () => {
  const problems: string[] = [];
  for (const { name, element } of prefabs) build(element, (problem) => problems.push(`${name}: ${problem}`));
  expect(problems).toEqual([]);
  expect(prefabs.length).toBeGreaterThan(10);
});

test('a wrong binding is told, at run time and before', () => {
  const problems: string[] = [];
  const complain = (problem: string) => problems.push(problem);
  build(
    <node name="Card">
      <Card title={ref('Titel', Label)} />
      <label name="Title" />
    </node>,
    complain,
  );
  expect(problems).toEqual(['Card.title finds no Label at "Titel" below "Card"']);
  const title = ref('Title', Label);
  // @ts-expect-error: a bound field may not be left out.
  expect(<Card />).toBeDefined();
  // @ts-expect-error: the field wants a label.
  expect(<Card title={ref('Title')} />).toBeDefined();
  // @ts-expect-error: there is no such field.
  expect(<Card title={title} titel="" />).toBeDefined();
});

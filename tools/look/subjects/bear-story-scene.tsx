import { Align, Component, Figure, ref } from '#engine';
import { Grade } from '#script/data/grades';
import { Shade } from '../../../assets/resources/Prefabs/pieces/panels.tsx';
import { homeMap } from '../map.tsx';

/** Plays the three figures as they belong together. */
class Story extends Component {
  story!: Figure;
  bean!: Figure;
  bear!: Figure;

  protected override start(): void {
    this.story.play('play', { on: { run: () => this.bear.play('play_1', { timeScale: 0.8 }) } });
    for (const name of ['play', 'loop', 'out']) this.bean.queue(name);
  }
}

/** The bear comes out beside the bean, over the home map. */
export default (
  <node name="BearStory">
    <Align left={0} right={0} top={0} bottom={0} />
    {homeMap(Grade.PrimarySchool1, 6)}
    <Shade />
    <node name="Stage" scale={0.94}>
      <Align bottom={280} centerX={0} />
      <Story story={ref('spStory', Figure)} bean={ref('spCharacter', Figure)} bear={ref('spBear', Figure)} />
      <figure name="spStory" source="Figures/bearStory" />
      <figure name="spBear" source="Figures/bearRun" />
      <figure name="spCharacter" source="Figures/bearStoryBean" x={-220} />
    </node>
    <sprite name="sprBtn" picture="Texture/home/round">
      <Align top={145} right={6} />
      <sprite picture="Texture/home/activity-bear" y={6} />
    </sprite>
  </node>
);

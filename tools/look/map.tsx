import { Align, assets, Component } from '#engine';
import type { Grade } from '#script/data/grades';
import { childAt, play } from '#script/home/testing/climber';
import { TabBar } from '../../assets/resources/Prefabs/pieces/bars.tsx';

/** Shows the home page to a child who has passed so many travels of a grade. */
class ShowMap extends Component {
  grade = 1;
  passed = 0;
  practised = 0;
  /** It comes back from this level. */
  plays = 0;

  protected override onLoad(): void {
    const progress = childAt(this.grade, this.passed, this.practised);
    if (this.plays) play(progress, this.plays);
    void this.show();
  }

  private async show(): Promise<void> {
    const page = await assets.load('Prefabs/Page/PageHomeNew', 'prefab');
    this.node.insertChild(page!.instantiate(), 0);
  }
}

export const homeMap = (grade: Grade, passed: number, practised = 0, plays = 0) => (
  <node name="Home">
    <Align left={0} right={0} top={0} bottom={0} />
    <ShowMap grade={grade} passed={passed} practised={practised} plays={plays} />
    <TabBar
      tabs={[
        { name: 'Practice', text: '练习', picture: 'Texture/home/tab-practice' },
        { name: 'Battle', text: '对战', picture: 'Texture/home/tab-battle' },
        { name: 'Parents', text: '我的', picture: 'Texture/home/tab-parents' },
      ]}
    />
  </node>
);

import { Align, build, Component } from '#engine';
import type { Grade } from '#script/data/grades';
import { childAt, play } from '#script/home/testing/climber';
import mainScene from '../../assets/Scene/NewMainScene.tsx';

/** Shows the main scene to a child who has passed so many travels of a grade. */
class ShowMap extends Component {
  grade = 1;
  passed = 0;
  practised = 0;
  /** It comes back from this level. */
  plays = 0;

  protected override onLoad(): void {
    const progress = childAt(this.grade, this.passed, this.practised);
    if (this.plays) play(progress, this.plays);
    const scene = build(mainScene);
    Object.assign(scene.addComponent(Align), { left: 0, right: 0, top: 0, bottom: 0 });
    this.node.addChild(scene);
  }
}

export const homeMap = (grade: Grade, passed: number, practised = 0, plays = 0) => (
  <node name="Home">
    <Align left={0} right={0} top={0} bottom={0} />
    <ShowMap grade={grade} passed={passed} practised={practised} plays={plays} />
  </node>
);

import { Align, director } from '#engine';
import { Ask, Given, Screen, tablet } from '../../../assets/resources/Prefabs/pieces/kit.tsx';
import { Still } from '../film.tsx';

/** A short break after some questions: the bean plays in front of the veiled question. */
export default (
  <node name="Break">
    <Align left={0} right={0} top={0} bottom={0} />
    <Screen title={'算一算，\n得几？'} done={5} all={10} content={320} tray="digits">
      <layout type="row" resize="container" spacingX={22}>
        <Given text="7" />
        <Given text="+" />
        <Given text="5" />
        <Given text="=" />
        <Ask kind="a-wide" state="next" />
      </layout>
    </Screen>
    <sprite picture="Texture/intro/veil" type="simple" width={768} height={director.height} />
    <sprite picture="Texture/intro/grass" y={-330} scale={tablet ? 0.8 : 1.1} />
    <figure source="Figures/break2" y={-330} scale={tablet ? 0.95 : 1.4}>
      <Still animation="play" time={1.16} />
    </figure>
  </node>
);

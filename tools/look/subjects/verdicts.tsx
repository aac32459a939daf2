import { Align } from '#engine';
import { Ask, Given, Screen, tablet } from '../../../assets/resources/Prefabs/pieces/kit.tsx';
import { Still } from '../film.tsx';

const middle = tablet ? -22 : 42;

function Sum({ state, text }: { state: 'right' | 'wrong'; text: string }) {
  return (
    <layout type="row" resize="container" spacingX={22}>
      <Given text="8" />
      <Given text="+" />
      <Given text="6" />
      <Given text="=" />
      <Ask kind="a-wide" state={state} text={text} />
    </layout>
  );
}

export default (
  <node name="Verdicts">
    <Align left={0} right={0} top={0} bottom={0} />
    <Screen title={'算一算，\n得几？'} done={4} all={10} content={320} tray="digits" animation="joy">
      <Sum state="right" text="14" />
    </Screen>
    <figure name="TopicSpine" source="Figures/verdict" x={268} y={middle} scale={tablet ? 0.5 : 0.64}>
      <Still animation="right" time={0.5} />
    </figure>
  </node>
);

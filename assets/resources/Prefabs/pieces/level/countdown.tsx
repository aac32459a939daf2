import { Label, ref } from '#engine';
import { Countdown } from '#script/question/frame/level/Countdown';

/** Counts down before the first question. */
export function CountdownBalloon() {
  return (
    <node name="countDown_balloon">
      <Countdown
        balloon={ref('Sprite')}
        label={ref('Sprite/Label', Label)}
        startPos={ref('startPos')}
        endPos={ref('endPos')}
      />
      <node name="startPos" y={-420} />
      <node name="endPos" y={1100} />
      <sprite name="Sprite" picture="Texture/toys/balloon" width={420} height={420} active={false}>
        <label
          name="Label"
          text="3"
          size={150}
          color="#ffffff"
          outlineWidth={8}
          outlineColor="#d2452e"
          x={24}
          y={50}
        />
      </sprite>
    </node>
  );
}

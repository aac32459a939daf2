import { Align } from '#engine';
import { CreamButton, GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import {
  above,
  FIT,
  PlacementLand,
  Speech,
} from '../../../assets/resources/Prefabs/pieces/study/placement.tsx';

const FEET = tablet ? 392 : 600;

export default (
  <node name="WelcomePopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <PlacementLand horizon={FEET + 170} />
    <figure
      name="spCharacter"
      source="Figures/ratingBean"
      animation="sayhi"
      scale={1.96 * FIT}
      x={tablet ? -110 : -120}
      y={above(FEET)}
    />
    <Speech
      text={'见到你\n很开心！'}
      size={tablet ? 56 : 66}
      x={tablet ? -30 : -14}
      y={above(FEET) + (tablet ? 296 : 470)}
    />
    <GreenButton name="ButtonStart" text="下一步" size={60} width={460} height={136}>
      <Align bottom={tablet ? 150 : 250} />
    </GreenButton>
    <CreamButton name="ButtonLogin" text="登录" size={46} width={300} height={104}>
      <Align bottom={tablet ? 34 : 104} />
    </CreamButton>
  </node>
);

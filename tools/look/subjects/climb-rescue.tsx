import { Chances, Climb, RunBar } from '../../../assets/resources/Prefabs/pieces/climb.tsx';

const bar = (
  <RunBar birds={10} progress={12 / 30} text="12/30" icon="Texture/scenery/sunflower">
    <Chances lost={2} />
  </RunBar>
);
export default (
  <Climb done={12} all={30} climbed={10} formula="45 - 17 = ?" options={['28', '38', '32']} bar={bar} />
);

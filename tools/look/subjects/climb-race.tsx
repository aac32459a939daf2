import { Climb, RunBar } from '../../../assets/resources/Prefabs/pieces/climb.tsx';

const bar = <RunBar birds={7} progress={0.6} text="54" icon="Texture/school/alarm-clock" colour="blue" />;
export default (
  <Climb done={7} all={10} climbed={7} formula="? - 4 = 8" options={['12', '11', '14']} bar={bar} />
);

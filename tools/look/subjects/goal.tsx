import { Align } from '#engine';
import { Climb } from '../../../assets/resources/Prefabs/pieces/climb.tsx';
import { Goal } from '../../../assets/resources/Prefabs/pieces/intro.tsx';

export default (
  <node name="Level">
    <Align left={0} right={0} top={0} bottom={0} />
    <Climb done={0} all={10} climbed={0} formula="4 + ? = 9" options={['5', '3', '6']} />
    <Goal text={'算一算，\n帮小鸟回到妈妈身边！'} />
  </node>
);

import { Climb } from '../../../assets/resources/Prefabs/pieces/climb.tsx';

export default <Climb done={0} all={10} climbed={0} formula="8 ? 3 = 5" options={['+', '-']} />;

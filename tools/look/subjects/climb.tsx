import { Climb } from '../../../assets/resources/Prefabs/pieces/climb.tsx';

export default <Climb done={5} all={10} climbed={4} formula="6 + ? = 13" options={['5', '7', '9']} />;

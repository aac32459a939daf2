import { Homecoming } from '../../../assets/resources/Prefabs/pieces/climb.tsx';

export default <Homecoming birds={10} />;

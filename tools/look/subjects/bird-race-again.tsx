import { RaceAgain } from '../../../assets/resources/Prefabs/pieces/birdRescue/rescue.tsx';
import { over } from '../over.tsx';

export default over(<RaceAgain />, { y: -40 });

import { RaceResult } from '../../../assets/resources/Prefabs/pieces/birdRescue/rescue.tsx';
import { over } from '../over.tsx';

export default over(<RaceResult birds="15" best="历史最佳得救数量：12" />, { y: -40 });

import { AlmostPopup } from '../../../assets/resources/Prefabs/pieces/birdRescue/rescue.tsx';
import { over } from '../over.tsx';

export default over(<AlmostPopup point="10以内的加与减" />, { y: -40 });

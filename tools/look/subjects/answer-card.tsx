import answerCard from '../../../assets/resources/Figures/answerCard.ts';
import { film } from '../film.tsx';

export default film('Figures/answerCard', answerCard, { moments: 7, scale: 0.5, height: 140, ground: 60 });

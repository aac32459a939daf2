import { CupCard } from '../../../assets/resources/Prefabs/pieces/achievements/cups.tsx';
import { over } from '../over.tsx';

export default over(<CupCard grade={3} text="万以内数的加减法" date="获得时间：2026-05-18" />);

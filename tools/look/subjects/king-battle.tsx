import { KingBattle } from '../../../assets/resources/Prefabs/pieces/level/battle.tsx';

export default <KingBattle seconds={9} formula="7 + ? = 15" answers={['6', '8', '9', '7']} />;

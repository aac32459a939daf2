import { littleMonster } from '../../pieces/battle/monsters.tsx';

export default littleMonster('LittleMonsterRed', 'red');

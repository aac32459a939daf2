export { bean as default } from '../../pieces/battle/monsters.tsx';

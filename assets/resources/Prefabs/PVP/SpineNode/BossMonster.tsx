export { boss as default } from '../../pieces/battle/monsters.tsx';

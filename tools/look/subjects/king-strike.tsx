import { KingBattle } from '../../../assets/resources/Prefabs/pieces/level/battle.tsx';

export default (
  <KingBattle
    seconds={6}
    formula="1/2 + 1/4 = ?"
    answers={['3/4', '2/6', '1/6']}
    cards={['correct', 'normal_split_normal', 'normal_split_normal']}
    red={{ animation: 'beattack', value: 80 }}
  >
    <figure source="Figures/fireball" animation="fly" x={20} y={380} angle={-84} />
    <figure source="Figures/thunderCloud" animation="normal" x={200} y={560} scale={0.8} />
  </KingBattle>
);

import { Component, Figure } from '#engine';

class Still extends Component {
  animation = '';
  time = 0;

  protected override onLoad(): void {
    this.getComponent(Figure)?.freeze(this.animation, this.time);
  }
}

const STEP = 66.2;
/** Two right answers in a row: the kicker is on fire and shoots from 11 to 15. */
const MOMENTS = [
  ['right_loop', 0.2, 'loop', 0, 'right_loop', 0.2, 'loop', 0],
  ['right_kick', 0.46, 'loop', 0, 'right_loop', 0.6, 'loop', 0],
  ['right_kick', 0.72, 'play_4', 0.1, 'right_kick', 0.1, 'loop', 0],
  ['right_kick', 0.95, 'play_4', 0.33, 'right_kick', 0.33, 'loop', 0],
  ['right_kick', 1.25, 'play_4', 0.63, 'right_kick', 0.59, 'right_hard', 0.02],
  ['win', 0.3, '', 0, '', 0, 'right_hard', 0.12],
] as const;

export default (
  <node>
    <sprite picture="Texture/scene-stadium/land" y={110} />
    {MOMENTS.map(([kick, a, ball, b, fire, c, goal, d], i) => (
      <node x={((i % 2) - 0.5) * 372 + 14} y={270 - Math.floor(i / 2) * 230} scale={0.82}>
        <figure source="Figures/npc_goal_hou" x={2 * STEP}>
          <Still animation={goal} time={d} />
        </figure>
        <figure source="Figures/npc_mascot" x={-2 * STEP - 50}>
          <Still animation={kick} time={a} />
        </figure>
        {fire !== '' && (
          <figure source="Figures/fire" x={-2 * STEP - 50}>
            <Still animation={fire} time={c} />
          </figure>
        )}
        {ball !== '' && (
          <figure source="Figures/npc_ball" x={-2 * STEP}>
            <Still animation={ball} time={b} />
          </figure>
        )}
        <figure source="Figures/npc_goal_qian" x={2 * STEP}>
          <Still animation={goal} time={d} />
        </figure>
      </node>
    ))}
  </node>
);

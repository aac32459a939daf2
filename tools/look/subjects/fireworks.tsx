import { Still } from '../film.tsx';

export default (
  <node>
    <sprite picture="Texture/ui/panel" width={768} height={1663} color="#2b3f78" />
    {(['Flower', 'Stars', 'Bean'] as const).map((kind, row) =>
      [0.1, 0.4, 0.9, 1.3].map((time, i) => (
        <figure source={`Figures/firework${kind}`} scale={0.3} x={(i - 1.5) * 180} y={(1 - row) * 280}>
          <Still animation="play" time={time} />
        </figure>
      )),
    )}
  </node>
);

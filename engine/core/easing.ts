export type Ease = (t: number) => number;

const power =
  (n: number): Ease =>
  (t) =>
    t ** n;
const sine: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2);
const expo: Ease = (t) => (t === 0 ? 0 : 2 ** (10 * (t - 1)));
const circ: Ease = (t) => 1 - Math.sqrt(1 - t * t);
const back: Ease = (t) => t * t * (2.70158 * t - 1.70158);
const elastic: Ease = (t) =>
  t === 0 || t === 1 ? t : -(2 ** (10 * (t - 1))) * Math.sin(((t - 1 - 0.075) * (2 * Math.PI)) / 0.3);
const bounce: Ease = (t) => 1 - bounceOut(1 - t);

function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

const out =
  (ease: Ease): Ease =>
  (t) =>
    1 - ease(1 - t);
const inOut =
  (ease: Ease): Ease =>
  (t) =>
    t < 0.5 ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;

/** The usual curves: how far a change is (0 to 1) when a part `t` of its time is over. */
export const easing = {
  linear: ((t) => t) as Ease,
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  quadIn: power(2),
  quadOut: out(power(2)),
  quadInOut: inOut(power(2)),
  cubicIn: power(3),
  cubicOut: out(power(3)),
  cubicInOut: inOut(power(3)),
  quartIn: power(4),
  quartOut: out(power(4)),
  quartInOut: inOut(power(4)),
  quintIn: power(5),
  quintOut: out(power(5)),
  quintInOut: inOut(power(5)),
  expoIn: expo,
  expoOut: out(expo),
  expoInOut: inOut(expo),
  circIn: circ,
  circOut: out(circ),
  circInOut: inOut(circ),
  backIn: back,
  backOut: out(back),
  backInOut: inOut(back),
  elasticIn: elastic,
  elasticOut: out(elastic),
  elasticInOut: inOut(elastic),
  bounceIn: bounce,
  bounceOut: bounceOut as Ease,
  bounceInOut: inOut(bounce),
};

export type EaseName = keyof typeof easing;

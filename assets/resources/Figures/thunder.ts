import { figure, type Motion, once } from '#engine/figures/art';

/** Flares up at once, flickers and is gone. */
const strike =
  (from: number, to: number): Motion =>
  (pose, time) => {
    const part = (time - from) / (to - from);
    if (part <= 0 || part >= 1) return;
    pose.opacity = part < 0.7 ? 1 : (1 - part) / 0.3;
    const length = Math.min(1, part * 7);
    pose.scaleY *= length;
  };

/** A bolt from above; its point is the figure's origin, which it reaches at 0.3 s. */
export default figure({
  parts: {
    glow: { picture: 'Texture/effects/flash', y: 120, scaleX: 1.3, scaleY: 2.2, opacity: 0 },
    side: { picture: 'Texture/weather/bolt', anchorY: 1, x: 44, y: 330, scale: 0.62, angle: 12, opacity: 0 },
    main: { picture: 'Texture/weather/bolt', anchorY: 1, anchorX: 0.3, y: 375, opacity: 0 },
  },
  awaited: { luolei: [] },
  animations: {
    luolei: once(0.95, {
      main: [strike(0.2, 0.62)],
      side: [strike(0.36, 0.78)],
      glow: [
        (pose, time) => {
          const part = (time - 0.22) / 0.5;
          pose.opacity = part <= 0 || part >= 1 ? 0 : (1 - part) * 0.9;
        },
      ],
    }),
  },
});

import { clouds, glow, WIDTH } from '../land.ts';
import { svg } from '../shapes.ts';

const peak = (x: number, y: number, half: number, high: number, colour: string) =>
  `<path d="M${x - half} ${y} L${x - 12} ${y - high} Q${x} ${y - high - 14} ${x + 12} ${y - high} L${x + half} ${y} Z" fill="${colour}"/><path d="M${x - half * 0.34} ${y - high * 0.68} L${x - 12} ${y - high} Q${x} ${y - high - 14} ${x + 12} ${y - high} L${x + half * 0.34} ${y - high * 0.68} Q${x + half * 0.18} ${y - high * 0.52} ${x} ${y - high * 0.66} Q${x - half * 0.18} ${y - high * 0.52} ${x - half * 0.34} ${y - high * 0.68} Z" fill="#fff" fill-opacity=".9"/>`;

export default {
  sky: svg(
    WIDTH,
    300,
    `<defs><linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#8BBEF0"/><stop offset=".5" stop-color="#FFD9C4"/><stop offset="1" stop-color="#FFF0DC"/></linearGradient></defs>
     <path d="M0 0 H${WIDTH} V164 H0 Z" fill="url(#air)"/>${glow(430, 90, 300, 170, '#FFF3C0', 0.9)}
     ${peak(250, 164, 170, 92, '#B9A6D6')}${peak(500, 164, 200, 128, '#A795CC')}${peak(760, 164, 170, 84, '#BBA9D8')}
     ${clouds(136, 230, 7, '#FFE9DC', '#E9C3C6')}${clouds(164, 290, 25, '#FFF9F2', '#F0CFC8')}`,
    { scale: 1 },
  ),
};

import { Align, director } from '#engine';
import {
  CupRow,
  GradeTabs,
  SHELF,
  Wall,
} from '../../../assets/resources/Prefabs/pieces/achievements/cups.tsx';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../over.tsx';

const NAMES = [
  '10以内的加法',
  '10以内的减法',
  '认识时间',
  '20以内进位加',
  '20以内退位减',
  '100以内的加减',
  '找规律',
  '连加连减',
];
const TOP = tablet ? 286 : 356;
const high = director.height - TOP - 66;

export default (
  <node name="CupList">
    <Align left={0} right={0} top={0} bottom={0} />
    <Wall />
    <node width={768} height={high}>
      <Align top={TOP} centerX={0} />
      <mask name="scrollView" width={768} height={high}>
        {[0, 2, 4, 6].map((at, i) => (
          <CupRow
            cups={NAMES.slice(at, at + 2).map((text, k) => ({ grade: 1, text, won: at + k < 3 }))}
            y={high / 2 - SHELF * (i + 0.5)}
          />
        ))}
      </mask>
      <sprite name="Head" picture="Texture/cups/head" y={high / 2 + 40} />
      <sprite name="Foot" picture="Texture/cups/foot" y={-high / 2 - 20} />
    </node>
    <node width={768} height={100}>
      <Align top={tablet ? 20 : 72} centerX={0} />
      <TileButton name="BackBtn" sign="back" x={-314} />
      <GradeTabs selected={1} scale={0.84} x={52} />
    </node>
  </node>
);

import { Align } from '#engine';
import { GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import {
  above,
  FIT,
  PlacementLand,
  RoadPoint,
  Speech,
} from '../../../assets/resources/Prefabs/pieces/study/placement.tsx';

const POINTS = [
  '5以内数的认识',
  '5以内的加减法',
  '10以内数的认识',
  '10以内的加减法',
  '凑十法计算',
  '20以内进位加法',
  '20以内退位减法',
  '认识钟表',
];
const HERE = 5;
const [SHEET, BOTTOM] = tablet ? [566, 118] : [990, 214];
const EDGE = BOTTOM + SHEET;

export default (
  <node name="TestReportNewPopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <PlacementLand horizon={EDGE + 130}>
      <sprite picture="Texture/ui/burst" scale={3 * FIT} x={-176} y={above(EDGE) + 150 * FIT} opacity={220} />
    </PlacementLand>
    <figure
      name="Mung"
      source="Figures/levelComplete"
      animation="animation2"
      scale={1.12 * FIT}
      x={-186}
      y={above(EDGE) - 6}
    />
    <Speech
      text={'学神之路，\n由此开始！'}
      size={tablet ? 40 : 54}
      x={-92 - (tablet ? 40 : 0)}
      y={above(EDGE) + 130 * FIT}
    />
    <sprite name="Sheet" picture="Texture/ui/panel" width={704} height={SHEET}>
      <Align bottom={BOTTOM} />
      <node>
        <Align top={tablet ? 62 : 112} />
        <label text="跳级到" size={tablet ? 36 : 44} color="#9b8672" y={tablet ? 26 : 42} />
        <label
          name="lblKnowledgePoint"
          text={POINTS[HERE]}
          size={tablet ? 54 : 68}
          color="#f0872a"
          width={620}
          height={86}
          shrink
          y={tablet ? -26 : -32}
        />
      </node>
      <mask name="listKnowledge" width={672}>
        <Align top={tablet ? 138 : 204} bottom={30} />
        <node y={tablet ? 20 : 0}>
          {POINTS.map((text, i) => (
            <RoadPoint
              text={text}
              state={i < HERE ? 'passed' : i > HERE ? 'ahead' : 'here'}
              y={(HERE - i) * 106 + (tablet ? -30 : -146)}
            />
          ))}
        </node>
      </mask>
    </sprite>
    <node name="bottomNode" width={768} height={132} scale={FIT}>
      <Align bottom={tablet ? 20 : 48} />
      <GreenButton name="ButtonOK" text="好的" size={58} width={440} height={132} />
    </node>
  </node>
);

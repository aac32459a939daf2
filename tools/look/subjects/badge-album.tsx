import { Align } from '#engine';
import { Album, BadgePage } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { ResultGround } from '../../../assets/resources/Prefabs/pieces/level/result.tsx';
import { tablet, trees } from '../over.tsx';

const NAMES = [
  '雏鹰展翅',
  '再接再厉',
  '坚持不懈',
  '趁胜追击',
  '奋发图强',
  '勇往直前',
  '自强不息',
  '发扬蹈厉',
  '孜孜不怠',
];

export default (
  <node name="PageAchievementBook">
    <Align left={0} right={0} top={0} bottom={0} />
    <ResultGround>{trees}</ResultGround>
    <node scale={tablet ? 0.65 : 1} y={tablet ? -40 : -85}>
      <Album tab={1} pages={4} page={0}>
        <BadgePage
          cells={NAMES.map((name, i) => ({
            name: `${name} 1`,
            picture: `${i + 1}`,
            order: '1',
            won: i < 5,
            ...(i >= 5 && { progress: 11 / [13, 15, 18, 20][i - 5]! }),
          }))}
        />
      </Album>
    </node>
    <node width={96} height={96}>
      <Align left={28} top={tablet ? 28 : 72} />
      <TileButton name="BackBtn" sign="back" />
    </node>
  </node>
);

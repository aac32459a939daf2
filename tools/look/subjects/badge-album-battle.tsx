import { Align } from '#engine';
import { Album, BadgePage } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { ResultGround } from '../../../assets/resources/Prefabs/pieces/level/result.tsx';
import { tablet, trees } from '../over.tsx';

const RANKS = [
  '新秀青铜 2',
  '新秀青铜 1',
  '奋斗白银 3',
  '聪慧黄金 4',
  '敏捷铂金 4',
  '巧思钻石 5',
  '智者星耀 5',
  '算力王者',
];
const PICTURES = ['1-1', '1-1', '1-2', '1-3', '1-4', '1-5', '1-6', '1-7'];

/** What has no name shows its description; the hand tells that pages turn. */
export default (
  <node name="PageAchievementBook">
    <Align left={0} right={0} top={0} bottom={0} />
    <ResultGround>{trees}</ResultGround>
    <node scale={tablet ? 0.65 : 1} y={tablet ? -40 : -85}>
      <Album tab={0} pages={3} page={0}>
        <BadgePage
          cells={RANKS.map((rank, i) => ({
            description: `王者对战段位达到${rank}`,
            picture: PICTURES[i]!,
            won: i < 3,
            ...(i >= 3 && { progress: Math.max(0, 0.8 - i * 0.08) }),
          }))}
        />
        <figure name="spineHand" source="Figures/swipeHand" animation="LeftMove" y={-40} />
      </Album>
    </node>
  </node>
);

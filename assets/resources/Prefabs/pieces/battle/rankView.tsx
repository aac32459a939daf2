import { Align, Figure, Label, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { RankView } from '#script/battle/king/RankView';
import { StarRow } from '#script/battle/StarRow';
import { Shade } from '../panels.tsx';
import { INK } from '../question/cells.tsx';
import { Stars } from './stars.tsx';

/** Where a battle has led the child. */
export function RankPanel({
  name,
  title,
  ribbon,
  rays,
}: {
  name: string;
  title: string;
  ribbon: PicturePath;
  rays: boolean;
}) {
  return (
    <node name={name}>
      <RankView
        Sprite_duanwei={ref('View_1/Sprite_duanwei', Sprite)}
        medal={ref('View_1/Medal', Figure)}
        Label_duanwei={ref('View_1/Name/Label_duanwei', Label)}
        stars={ref('View_1/Stars', StarRow)}
        kindStar={ref('View_1/kindStar')}
        Label_num={ref('View_1/kindStar/Label_num', Label)}
      />
      <Align left={0} right={0} top={0} bottom={0} />
      <Shade picture="Texture/ui/night" opacity={255} />
      <node name="View_1">
        {rays && <sprite name="Rays" picture="Texture/ui/burst" scale={1.5} y={70} opacity={170} />}
        <sprite name="Title" picture={ribbon} width={520} height={104} y={330}>
          <label text={title} size={56} color="#ffffff" y={9} />
        </sprite>
        <sprite name="Sprite_duanwei" y={90} scale={1.25} />
        <figure name="Medal" source="Figures/rankMedal" y={90} scale={1.25} active={false} />
        <sprite name="Name" picture="Texture/ui/pill" width={380} height={92} y={-122}>
          <label name="Label_duanwei" size={46} width={340} height={60} shrink color={INK.given} y={3} />
        </sprite>
        <Stars name="Stars" places="Layout_gray" stars="Layout_ golden" y={-226} />
        <node name="kindStar" y={-226} active={false}>
          <sprite picture="Texture/ui/star" width={92} height={92} x={-40} />
          <label name="Label_num" size={64} color="#ffffff" outlineWidth={8} outlineColor="#d9701a" x={44} />
        </node>
      </node>
    </node>
  );
}

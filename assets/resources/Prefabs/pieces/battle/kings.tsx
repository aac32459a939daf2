import { Figure, Label, type NodeProps, Prefab, ProgressBar, ref } from '#engine';
import { PVPKing } from '#script/battle/king/PVPKing';
import { Weather } from '#script/battle/table/Weather';
import { INK } from '../question/cells.tsx';
import { Health } from './table.tsx';
import { Thunder, thunder } from './weather.tsx';

const TOWER_HEIGHT = 232;

interface KingProps extends NodeProps {
  colour: 'blue' | 'red';
  player: string;
  collapse: string;
}

/** A king on his tower, looking at the other one. */
function King({ colour, player, collapse, ...place }: KingProps) {
  const side = colour === 'blue' ? 1 : -1;
  const hasCloud = colour === 'red';
  return (
    <node name={`King_${colour}`} {...place}>
      <PVPKing
        King_spine={ref('Place/King_spine', Figure)}
        Tower_spine={ref('Tower_spine', Figure)}
        weather={ref('Place', Weather)}
        Progress_bar={ref('Health/Track', ProgressBar)}
        ProgressLabel={ref('Health/Label', Label)}
        Name_label={ref('Name/Name_label', Label)}
        collapse={collapse}
      />
      <sprite picture="Texture/tree/shadow-soft" width={330} height={70} y={2} />
      <figure name="Tower_spine" source="Figures/tower" skin={colour} scaleX={side} />
      <node name="Place" y={TOWER_HEIGHT + 2} scaleX={side}>
        <Weather thunder={thunder} cloud={hasCloud ? ref('/Wuyun_spine', Figure) : null} />
        <figure name="King_spine" source="Figures/king" skin={colour} scale={0.92} />
        <Thunder />
      </node>
      {hasCloud && (
        <figure name="Wuyun_spine" source="Figures/thunderCloud" scale={0.8} y={TOWER_HEIGHT + 350} />
      )}
      <Health colour={colour} y={TOWER_HEIGHT + 292} />
      <sprite name="Name" picture="Texture/battle/name" width={262} height={56} y={-34}>
        <label
          name="Name_label"
          text={player}
          size={32}
          width={230}
          height={44}
          shrink
          color={INK.given}
          y={1}
        />
      </sprite>
    </node>
  );
}

export const redKing = new Prefab(
  'King_red',
  <King colour="red" player="聪明的铃铛" collapse="animation" x={196} />,
);
export const blueKing = new Prefab(
  'King_blue',
  <King colour="blue" player="可爱的图米" collapse="tanta_lanse" x={-196} />,
);

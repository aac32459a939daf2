import { Button, handler, ref, Sprite } from '#engine';
import { PageHomeNewPVEBattle } from '#script/home/map/pieces/PageHomeNewPVEBattle';

export default (
  <node name="PageHomeNewPVEBattle" width={300} height={340}>
    <PageHomeNewPVEBattle
      sprDecoration={ref('sprDecoration', Sprite)}
      massHiding={ref('massHiding', Sprite)}
      starBg={ref('starBg', Sprite)}
    />
    <Button handlers={[handler('/', PageHomeNewPVEBattle, 'onClickBattle')]} />
    <sprite name="sprDecoration" />
    <sprite name="massHiding" y={-66} />
    <sprite name="starBg" picture="Texture/home/battle-0" x={20} y={-190} />
  </node>
);

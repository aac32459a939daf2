import { Align } from '#engine';
import { OfferSlot } from '../../../assets/resources/Prefabs/pieces/achievements/offers.tsx';

const scene = (
  width: number,
  height: number,
  picture: 'Texture/backdrop/sky-dusk' | 'Texture/backdrop/meadow',
) => <sprite picture={picture} type="simple" width={width} height={height} />;

/** Where parents find offers: a wide one that changes, courses, and videos. */
export default (
  <sprite picture="Texture/backdrop/sky" type="simple">
    <Align left={0} right={0} top={0} bottom={0} />
    <OfferSlot width={696} height={260} y={280}>
      {scene(696, 260, 'Texture/backdrop/sky-dusk')}
    </OfferSlot>
    <layout type="row" resize="container" spacingX={12} y={116}>
      {[0, 1, 2].map((i) => (
        <sprite picture={i ? 'Texture/art/dot-off' : 'Texture/ui/dot-on'} width={20} height={20} />
      ))}
    </layout>
    <OfferSlot width={696} height={200} unread y={-20}>
      {scene(696, 200, 'Texture/backdrop/meadow')}
    </OfferSlot>
    {[-178, 178].map((x) => (
      <OfferSlot width={336} height={220} x={x} y={-262}>
        {scene(336, 220, 'Texture/backdrop/sky-dusk')}
        <sprite picture="Texture/achievements/play" scale={0.8} />
      </OfferSlot>
    ))}
  </sprite>
);

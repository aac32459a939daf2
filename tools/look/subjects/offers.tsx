import { OfferFrame } from '../../../assets/resources/Prefabs/pieces/achievements/offers.tsx';
import { over } from '../over.tsx';

export default over(
  <OfferFrame>
    <sprite picture="Texture/backdrop/sky-dusk" type="simple" width={620} height={820} />
    <sprite picture="Texture/ui/burst" scale={2.4} y={60} />
    <figure source="Figures/mascot" animation="idle" scale={1.6} y={-160} />
  </OfferFrame>,
);

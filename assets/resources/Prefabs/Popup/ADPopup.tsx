import { Button, handler, ref } from '#engine';
import { AdEffectNode } from '#script/activity/ads/AdEffectNode';
import { AdPopupScript } from '#script/activity/ads/AdPopupScript';
import { OfferFrame } from '../pieces/achievements/offers.tsx';
import { Showcase } from '../pieces/popups.tsx';

const AD = { width: 620, height: 820 };

export default (
  <node name="ADPopup">
    <AdPopupScript
      Body={ref('fit/Body')}
      adEffectNode={ref('fit/Body/Mask/unlock_btn/EffectADNode', AdEffectNode)}
    />
    <Showcase>
      <OfferFrame {...AD} onClose={handler('/', AdPopupScript, 'close_btn')}>
        <node name="unlock_btn" {...AD}>
          <Button transition="none" handlers={[handler('/', AdPopupScript, 'unlock_btn')]} />
          <node name="EffectADNode" {...AD}>
            <AdEffectNode />
          </node>
        </node>
      </OfferFrame>
    </Showcase>
  </node>
);

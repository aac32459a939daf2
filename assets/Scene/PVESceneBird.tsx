import { ref } from '#engine';
import { PVEBirdGameController } from '#script/birds/run/PVEBirdGameController';
import { PVESceneBird } from '#script/birds/run/PVESceneBird';
import { BirdStage, birdGameParts } from '../resources/Prefabs/pieces/birdRescue/stage.tsx';

export default (
  <node name="Canvas">
    <PVESceneBird PVEGameController_component={ref('PVEGameController', PVEBirdGameController)} />
    <BirdStage controller={<PVEBirdGameController {...birdGameParts} />} />
  </node>
);

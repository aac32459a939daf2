import { ref } from '#engine';
import { PVEActivityBirdGameController } from '#script/birds/run/PVEActivityBirdGameController';
import { PVESceneActivityBird } from '#script/birds/run/PVESceneActivityBird';
import { BirdStage, birdGameParts } from '../resources/Prefabs/pieces/birdRescue/stage.tsx';

export default (
  <node name="Canvas">
    <PVESceneActivityBird
      PVEGameController_component={ref('PVEGameController', PVEActivityBirdGameController)}
    />
    <BirdStage controller={<PVEActivityBirdGameController {...birdGameParts} />} />
  </node>
);

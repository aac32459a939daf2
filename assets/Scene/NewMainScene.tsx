import { Meadow } from '../resources/Prefabs/pieces/meadow.tsx';

/** The main scene, as long as it has no tabs: the child has arrived. */
export default (
  <node name="Canvas">
    <Meadow>
      <figure source="Figures/mascot" animation="idle" y={20} scale={1.3} />
    </Meadow>
  </node>
);

import { Align, Button, Figure, handler, Prefab, ref, Sprite } from '#engine';
import { ActivitySevenMissionIncentivesGuidePopup } from '#script/activity/missions/ActivitySevenMissionIncentivesGuidePopup';
import { Shade } from '../../pieces/panels.tsx';

const tap = (name: 'onTapBg' | 'onTapButton') => handler('/', ActivitySevenMissionIncentivesGuidePopup, name);

/** The button's distance from the corner that it hangs on. */
const BUTTON_Y = -434;

/** It comes from the left: on the right there is no room for it. */
const finger = <figure source="Figures/finger" animation="click" x={-10} y={-20} scaleX={-1} />;

/** From back to front: hill, bear, bean. */
export default (
  <node name="ActivitySevenMissionIncentivesGuidePopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <ActivitySevenMissionIncentivesGuidePopup
      maskNode={ref('maskNode')}
      sprBtn={ref('Corner/Group/sprBtn', Sprite)}
      spCharacter={ref('Stage/spCharacter', Figure)}
      spBear={ref('Stage/spBear', Figure)}
      spStory={ref('Stage/spStory', Figure)}
      finger={new Prefab('Finger', finger)}
    />
    <Shade />
    <node name="Stage" scale={0.94}>
      <Align bottom={280} centerX={0} />
      <figure name="spStory" source="Figures/bearStory" />
      <figure name="spBear" source="Figures/bearRun" />
      <figure name="spCharacter" source="Figures/bearStoryBean" x={-220} />
    </node>
    <node name="maskNode">
      <Align left={0} right={0} top={0} bottom={0} />
      <Button transition="none" handlers={[tap('onTapBg')]} />
    </node>
    <node name="Corner">
      <Align right={67} top={206 + BUTTON_Y} />
      <node name="Group" y={BUTTON_Y}>
        <sprite name="sprBtn" picture="Texture/home/round">
          <Button handlers={[tap('onTapButton')]} />
          <sprite picture="Texture/home/activity-bear" y={6} />
        </sprite>
      </node>
    </node>
  </node>
);

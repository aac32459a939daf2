import { Button, Figure, handler, Label, ref, Sprite } from '#engine';
import { AchievementBadgeGetPopup } from '#script/rewards/achievements/AchievementBadgeGetPopup';
import { Badge, BadgeText, Glory } from '../pieces/achievements/badges.tsx';
import { OrangeButton } from '../pieces/buttons.tsx';
import { Showcase } from '../pieces/popups.tsx';

const claim = [handler('/', AchievementBadgeGetPopup, 'onClickGetReward')];

export default (
  <node name="AchievementBadgeGetPopup">
    <AchievementBadgeGetPopup
      spine={ref('fit/spine', Figure)}
      spriteBadge={ref('fit/container/Badge/spriteBadge', Sprite)}
      labelTitle={ref('fit/container/Text/TitleBar/labelTitle', Label)}
      labelDescription={ref('fit/container/Text/Panel/Lines/labelDescription', Label)}
      btnGetReward={ref('fit/container/Button-getReward', Button)}
      coinStart={ref('fit/coinStart')}
      coinEnd={ref('fit/Coins/coinEnd')}
      labelCoin={ref('fit/Coins/labelCoin', Label)}
      labelRank={ref('fit/container/Badge/labelRank', Label)}
      container={ref('fit/container')}
    />
    <Showcase>
      <Glory y={170} />
      <figure name="spine" source="Figures/celebration" animation="play" y={130} />
      <node name="container">
        <Badge order="" size={440} y={190} />
        <BadgeText hint="可到“成就”查看" y={-204} />
        <OrangeButton name="Button-getReward" width={340} height={128} y={-410} handlers={claim}>
          <layout type="row" resize="container" spacingX={12} y={7}>
            <sprite picture="Texture/ui/coin" width={72} height={72} />
            <label size={62} color="#ffffff" outlineWidth={4} outlineColor="#c96310" />
          </layout>
        </OrangeButton>
      </node>
      <sprite name="Coins" picture="Texture/ui/pill" width={232} height={88} x={230} y={500}>
        <sprite name="coinEnd" picture="Texture/ui/coin" width={76} height={76} x={-74} y={3} />
        <label name="labelCoin" size={44} width={130} height={56} shrink color="#6b4423" x={30} y={3} />
      </sprite>
      <node name="coinStart" y={190} />
    </Showcase>
  </node>
);

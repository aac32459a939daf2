import { handler, Label, ref, Sprite } from '#engine';
import { LevelPop } from '#script/home/chapters/LevelPop';
import { CloseButton, CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade, Speaker } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const PANEL = 'fit/Body/Panel';
const STARS = [-130, 0, 130];
const RULES = ['Star3', 'Star2', 'Star1'];

export default (
  <node name="LevelPop" width={768} height={1663}>
    <LevelPop
      Label_title_label={ref(`${PANEL}/Title`, Label)}
      Mask_node={ref('Mask')}
      star_sprites={STARS.map((_, i) => ref(`${PANEL}/star_${i}`, Sprite))}
      star_sfs={[
        ...STARS.map(() => 'Texture/ui/star-off' as const),
        ...STARS.map(() => 'Texture/ui/star' as const),
      ]}
      Label_star_3_label={ref(`${PANEL}/Star3`, Label)}
      Label_star_2_label={ref(`${PANEL}/Star2`, Label)}
      Label_star_1_label={ref(`${PANEL}/Star1`, Label)}
      Label_level={ref(`${PANEL}/Level`, Label)}
      Label_time={ref(`${PANEL}/Time/Text`, Label)}
      BtnCompleteLevel={ref(`${PANEL}/BtnCompleteLevel`)}
    />
    <Shade name="Mask" opacity={255} />
    <PopupBody y={-50}>
      <Panel height={860}>
        <Speaker picture="Texture/dialog/mung-happy" />
        <label name="Title" size={54} shrink width={480} height={70} y={330} />
        <label name="Level" size={44} color="#f0872a" y={256} />
        {STARS.map((x, i) => (
          <sprite
            name={`star_${i}`}
            picture="Texture/ui/star-off"
            x={x}
            y={150 + (i === 1 ? 22 : 0)}
            scale={1.3}
          />
        ))}
        {RULES.map((name, i) => (
          <label name={name} size={40} y={40 - i * 62} />
        ))}
        <node name="Time" y={-150}>
          <label name="Text" size={40} color="#9b8672" />
        </node>
        <GreenButton
          name="Button_start"
          text="确认"
          width={320}
          y={-268}
          handlers={[handler('/', LevelPop, 'startButtonClick')]}
        />
        <CreamButton
          name="BtnCompleteLevel"
          text="直接完成"
          size={32}
          width={190}
          height={92}
          y={-470}
          active={false}
          handlers={[handler('/', LevelPop, 'onTapCompleteLevel')]}
        />
        <CloseButton name="Button_close" handlers={[handler('/', LevelPop, 'closeButtonClick')]} />
      </Panel>
    </PopupBody>
  </node>
);

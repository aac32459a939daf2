import { handler } from '#engine';
import { RatingTestPopup } from '#script/spare/RatingTestPopup';
import { CloseButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

export default (
  <node name="RatingTestPopup" width={768} height={1663}>
    <RatingTestPopup />
    <Shade />
    <PopupBody>
      <figure source="Figures/ratingBean" animation="listen" y={262} />
      <Panel width={640} height={560}>
        <label text="口算水平测试" size={58} color="#f0872a" y={170} />
        <label text="需由孩子独立回答题目" size={44} y={70} />
        <label
          text={'根据孩子的回答将提供合适能力的\n练习建议'}
          size={36}
          lineHeight={54}
          color="#9b8672"
          y={-28}
        />
        <GreenButton
          name="ButtonOK"
          text="确定"
          size={54}
          width={360}
          y={-168}
          handlers={[handler('/', RatingTestPopup, 'onTapOK')]}
        />
        <CloseButton name="BtnClose" handlers={[handler('/', RatingTestPopup, 'onTapCloseBtn')]} />
      </Panel>
    </PopupBody>
  </node>
);

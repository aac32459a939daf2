import { Align } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Shade } from '../../../assets/resources/Prefabs/pieces/panels.tsx';
import { Pick } from '../../../assets/resources/Prefabs/pieces/study/parents.tsx';
import { workbooks } from './workbooks.tsx';

const GRADES = ['幼儿园', '一年级', '二年级', '三年级', '四年级', '五年级', '六年级'];

export default (
  <node name="Workbooks">
    <Align left={0} right={0} top={0} bottom={0} />
    {workbooks}
    <node name="topPopup">
      <Align left={0} right={0} top={0} bottom={0} />
      <Shade opacity={220} />
      <sprite name="root" picture="Texture/ui/row" width={768} height={860}>
        <Align top={-40} centerX={0} />
        {GRADES.map((text, i) => {
          const [x, y] = [((i % 4) - 1.5) * 180, 232 - Math.floor(i / 4) * 230];
          const open = i < 4;
          return (
            <node name="Grade" x={x} y={y}>
              <sprite
                name="bg"
                picture={i === 1 ? 'Texture/study/field-on' : 'Texture/study/field'}
                width={168}
                height={210}
              />
              <sprite
                name="icon"
                picture={`Texture/heads/grade-${i}` as PicturePath}
                y={24}
                opacity={open ? 255 : 120}
              />
              <label name="Label" text={text} size={34} y={-74} color={i === 1 ? '#25BFFF' : '#8A96A3'} />
              {!open && (
                <sprite name="waitToOpen" picture="Texture/rating/tag" width={128} height={50} x={14} y={92}>
                  <label text="敬请期待" size={26} color="#ffffff" y={3} />
                </sprite>
              )}
            </node>
          );
        })}
        <Pick text="上学期" width={340} tall={92} size={40} chosen x={-180} y={-180} />
        <Pick text="下学期" width={340} tall={92} size={40} x={180} y={-180} />
        <GreenButton name="Confirm" text="确定" size={50} width={420} height={116} y={-320} />
      </sprite>
    </node>
  </node>
);

import { Align } from '#engine';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { PageGround } from '../../../assets/resources/Prefabs/pieces/pages.tsx';
import { NothingHere } from '../../../assets/resources/Prefabs/pieces/study/book.tsx';

export default (
  <node name="WrongQuestionSetListPopup" width={768} height={1663}>
    <PageGround title="错题本" />
    <sprite name="Bottom" picture="Texture/ui/row" width={704}>
      <Align top={150} bottom={tablet ? 24 : 40} />
      <NothingHere name="Tip2" picture="Texture/dialog/mung-happy" text={'错题本是空的，\n你真棒！'} />
    </sprite>
  </node>
);

import { Align } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { Grade } from '#script/data/grades';
import { homeMap } from '../map.tsx';

const pill = 'Texture/ui/pill' as PicturePath;

function Tool({
  name,
  text,
  picture,
  y,
  dot,
}: {
  name: string;
  text: string;
  picture: string;
  y: number;
  dot?: boolean;
}) {
  return (
    <node name={name} y={y} width={104} height={104}>
      <sprite picture={`Texture/home/${picture}` as PicturePath} y={14} />
      <label text={text} size={24} y={-34} color="#7c6248" />
      {dot && <sprite picture="Texture/ui/badge-dot" x={30} y={42} />}
    </node>
  );
}

/** Left: where I am and what helps to learn. Right: what I have earned. */
function Menu() {
  return (
    <>
      <node name="Left" width={240} height={640}>
        <Align left={16} top={44} />
        <PadFitNodes fitSelf fitScale={0.8} />
        <sprite name="Grade" picture={pill} width={240} height={96} y={272}>
          <sprite picture={'Texture/home/land-sea' as PicturePath} x={-70} y={4} />
          <label text="一年级" size={40} x={18} y={3} />
          <sprite picture="Texture/ui/arrow-down" x={92} y={3} scale={0.9} />
        </sprite>
        <sprite name="Tools" picture={pill} width={108} height={412} x={-64} y={2}>
          <Tool name="KonwledgeVideo" text="讲解" picture="tool-video" y={150} />
          <Tool name="WrongQuestionSet" text="错题" picture="tool-wrong" y={52} dot />
          <Tool name="BookPrint" text="打印" picture="tool-print" y={-46} />
          <Tool name="Photograph" text="拍照" picture="tool-photo" y={-144} />
        </sprite>
      </node>
      <node name="Right" width={370} height={640}>
        <Align right={16} top={44} />
        <PadFitNodes fitSelf fitScale={0.8} />
        <sprite name="Flame" picture={pill} width={136} height={96} x={-117} y={272}>
          <sprite picture={'Texture/home/flame' as PicturePath} x={-30} y={5} />
          <label text="5" size={44} x={28} y={3} color="#f08a1c" />
        </sprite>
        <sprite name="Gold" picture={pill} width={212} height={96} x={79} y={272}>
          <sprite picture="Texture/ui/coin" x={-62} y={4} scale={0.84} />
          <label text="1280" size={44} x={30} y={3} />
        </sprite>
        <sprite name="ActivityBear" picture={'Texture/home/round' as PicturePath} x={134} y={158}>
          <sprite picture={'Texture/home/activity-bear' as PicturePath} y={6} />
        </sprite>
        <sprite name="ActivitySaveBird" picture={'Texture/home/round' as PicturePath} x={134} y={44}>
          <sprite picture={'Texture/home/activity-bird' as PicturePath} y={6} />
        </sprite>
      </node>
    </>
  );
}

export default (
  <node name="Home">
    <Align left={0} right={0} top={0} bottom={0} />
    {homeMap(Grade.PrimarySchool1, 9)}
    <Menu />
    <sprite name="Knowledge" picture={'Texture/home/ear' as PicturePath} width={420} height={136}>
      <Align centerX={0} bottom={130} />
      <PadFitNodes fitSelf fitScale={0.8} />
      <label text="10以内的加法" size={38} x={-28} y={16} />
      <sprite name="KnowledgeBtn" picture={'Texture/home/list' as PicturePath} x={154} y={16} />
    </sprite>
  </node>
);

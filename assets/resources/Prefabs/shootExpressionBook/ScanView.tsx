import { Align, type Element, handler, Label, Mask, Prefab, ref, ScrollView, Sprite } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { ScanView } from '#script/parents/photo/ScanView';
import { ScreenShot } from '#script/parents/photo/ScreenShot';
import { CreamButton, GreenButton, TileButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { QuietGround } from '../pieces/study/parents.tsx';
import { Count, Drawer, ExerciseFrame, Star, VerdictSign } from '../pieces/study/photo.tsx';

const TOP = 132;
const BOTTOM = 276;

const back = [handler('/', ScanView, 'btn_back')];
const again = [handler('/', ScanView, 'btn_again')];
const closeAnalysis = [handler('/', ScanView, 'btn_closeAnalyzing')];

const sign = (verdict: 'right' | 'wrong' | 'unsure') =>
  new Prefab(verdict, <VerdictSign verdict={verdict} />);

/** Something went wrong: a sentence, and two ways on. */
const notice = (name: string, text: string, children?: Element) => (
  <node name={name} active={false}>
    <Align left={0} right={0} top={0} bottom={0} />
    <Shade />
    <Panel height={470}>
      {children ? (
        <label name="Text" text={text} size={42} y={148} />
      ) : (
        <label name="Text" text={text} size={42} width={520} height={190} wrap={520} shrink y={70} />
      )}
      {children}
      <CreamButton name="close" text="关闭" width={230} x={-134} y={-136} handlers={back} />
      <GreenButton name="sure" text="重试" width={230} x={134} y={-136} handlers={again} />
    </Panel>
  </node>
);

export default (
  <node name="ScanView" width={768} height={1663}>
    <ScanView
      ScanAction_node={ref('ScanAction')}
      photoSprite_node={ref('Photo/view/content/photoSprite')}
      photoScroll={ref('Photo')}
      loading_node={ref('loading')}
      btn_again_node={ref('sprite_bottom/fit/btn_again')}
      result_node={ref('sprite_bottom/fit/result')}
      correct_label={ref('sprite_bottom/fit/result/right/Count', Label)}
      error_label={ref('sprite_bottom/fit/result/wrong/Count', Label)}
      query_label={ref('sprite_bottom/fit/result/unsure/Count', Label)}
      errorCountNode={ref('sprite_bottom/fit/result/wrong')}
      correctSymbol_prefab={sign('right')}
      errorSymbol_prefab={sign('wrong')}
      querySymbol_prefab={sign('unsure')}
      queryFrame_prefab={new Prefab('frame', <ExerciseFrame />)}
      popup_node_0={ref('popup_0')}
      popup_node_0_label={ref('popup_0/Panel/Text', Label)}
      popup_node_0_closeNode={ref('popup_0/Panel/close')}
      popup_node_0_sureNode={ref('popup_0/Panel/sure')}
      popup_node_1={ref('popup_1')}
      sprite_top_node={ref('sprite_top')}
      sprite_bottom_node={ref('sprite_bottom')}
      Evaluate={ref('Edge/Evaluate')}
      StarList={[1, 2, 3, 4, 5].map((star) => ref(`Edge/Evaluate/Star${star}`, Sprite))}
      resultAnalyTipsNode={ref('sprite_top/fit/Tips')}
      errorAnalyzing_Node={ref('errorAnalyzing')}
      errorAnalyzing_Sprite={ref('errorAnalyzing/fit/Exercise/Picture', Sprite)}
      errorAnalyzing_Label={ref('errorAnalyzing/fit/Label', Label)}
    />
    <ScreenShot />
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('loading'), ref('popup_0/Panel'), ref('popup_1/Panel')]} />
    <QuietGround />
    <node name="Photo" width={768}>
      <Align top={0} bottom={0} />
      <ScrollView content={ref('view/content')} />
      <node name="view" width={768}>
        <Align top={0} bottom={0} />
        <Mask />
        <node name="content" width={768}>
          <sprite name="photoSprite" type="simple" />
        </node>
      </node>
    </node>
    <sprite name="ScanAction" picture="Texture/scan/beam" />
    <node name="sprite_top" width={768} height={TOP}>
      <Align top={0} centerX={0} />
      <node name="fit">
        <TileButton name="BackBtn" sign="back" x={-314} y={-22} handlers={back} />
        <sprite name="Tips" picture="Texture/ui/toast" width={606} height={72} x={48} y={-22} active={false}>
          <label text="您可点击图片上画圈的题目，并查看答案解析" size={27} color="#ffffff" />
        </sprite>
      </node>
    </node>
    <sprite name="loading" picture="Texture/ui/toast" width={300} height={92}>
      <Align bottom={190} />
      <label text="扫描中..." size={42} color="#ffffff" />
    </sprite>
    <node name="Edge" width={768} height={2}>
      <Align bottom={0} />
      <sprite
        name="Evaluate"
        picture="Texture/ui/toast"
        width={748}
        height={230}
        anchorY={1}
        blocksTouch
        active={false}
      >
        <label text="您对练习助手的结果满意吗？" size={34} color="#ffffff" y={-34} />
        {[1, 2, 3, 4, 5].map((star, i) => (
          <Star
            name={`Star${star}`}
            scale={0.68}
            x={(i - 2) * 112}
            y={-94}
            onTap={handler('/', ScanView, 'onClickStarBtn', `${star}`)}
          />
        ))}
      </sprite>
    </node>
    <Drawer name="sprite_bottom" height={BOTTOM} active={false}>
      <node name="result" y={72}>
        <Count name="right" verdict="right" x={-220} />
        <Count name="wrong" verdict="wrong" />
        <Count name="unsure" verdict="unsure" x={220} />
      </node>
      <GreenButton name="btn_again" text="再拍一张" size={46} width={400} y={-42} handlers={again} />
    </Drawer>
    <Drawer name="errorAnalyzing" height={480} active={false}>
      <sprite
        name="Exercise"
        picture="Texture/ui/field"
        width={420}
        height={130}
        anchorX={0}
        x={-334}
        y={140}
      >
        <sprite name="Picture" type="simple" x={210} />
      </sprite>
      <label text="正确答案" size={46} anchorX={0} x={-334} y={26} />
      <label
        name="Label"
        size={36}
        lineHeight={50}
        color="#7c6248"
        wrap={670}
        align="left"
        anchorX={0}
        anchorY={1}
        x={-334}
        y={-8}
      />
      <TileButton name="Close" sign="close" x={314} y={176} handlers={closeAnalysis} />
    </Drawer>
    {notice('popup_0', '')}
    {notice(
      'popup_1',
      '未能找到可识别的题目',
      <label
        text={'可能原因如下：\n1:题型不支持\n2:图片模糊/倾斜'}
        size={30}
        lineHeight={44}
        color="#a5865f"
        y={30}
      />,
    )}
  </node>
);

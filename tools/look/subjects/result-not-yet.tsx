import { BlueButton, GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Result, ResultRow } from '../../../assets/resources/Prefabs/pieces/result.tsx';

export default (
  <Result
    title="第12关  满十向前进一"
    mascot="kind"
    buttons={
      <>
        <BlueButton name="LeftBtn" text="查看教学视频" size={40} width={300} height={128} x={-162} />
        <GreenButton name="RightBtn" text="重新答题" size={48} width={300} height={128} x={162} />
      </>
    }
  >
    <label text="再来一次，你能行！" size={60} color="#5b3a1e" y={310} />
    <node y={206}>
      <sprite picture="Texture/ui/bar-track" width={560} height={60} />
      <sprite picture="Texture/ui/bar-orange" width={330} height={44} x={-272} anchorX={0} />
      <sprite picture="Texture/scenery/sunflower" width={96} height={96} x={172} y={12} />
    </node>
    <ResultRow icon="Texture/ui/check" caption="答对" value="6" of="/10" y={86} />
    <ResultRow icon="Texture/school/alarm-clock" caption="用时" value="02:31" y={-32} />
    <ResultRow icon="Texture/nature/fire" caption="最高连击" value="4" y={-150} />
  </Result>
);

import { GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Result, ResultRow } from '../../../assets/resources/Prefabs/pieces/result.tsx';

export default (
  <Result
    title="第12关  满十向前进一"
    mascot="happy"
    merry
    buttons={<GreenButton name="CenterBtn" text="确 定" size={56} width={360} height={132} />}
  >
    <sprite picture="Texture/ui/star" width={176} height={176} x={-180} y={276} angle={10} />
    <sprite picture="Texture/ui/star" width={214} height={214} y={294} />
    <sprite picture="Texture/ui/star" width={176} height={176} x={180} y={276} angle={-10} />
    <ResultRow icon="Texture/ui/check" caption="答对" value="10" of="/10" stamp="全对" y={98} />
    <ResultRow icon="Texture/school/alarm-clock" caption="用时" value="01:05" stamp="真快" y={-24} />
    <ResultRow icon="Texture/nature/fire" caption="最高连击" value="10" stamp="厉害" y={-146} />
  </Result>
);

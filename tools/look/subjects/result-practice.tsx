import { GreenButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Draw } from '../../../assets/resources/Prefabs/pieces/kit.tsx';
import { Result, ResultRow } from '../../../assets/resources/Prefabs/pieces/result.tsx';

export default (
  <Result
    title="练习①  满十向前进一"
    mascot="happy"
    merry
    buttons={<GreenButton name="CenterBtn" text="下一关" size={56} width={360} height={132} />}
  >
    <label text="真棒！" size={104} color="#ff9a2e" outlineWidth={10} outlineColor="#ffffff" y={326} />
    <Draw
      lines={[
        {
          at: [
            [-150, 208],
            [0, 208],
          ],
          color: '#58c23f',
          width: 12,
        },
        {
          at: [
            [0, 208],
            [150, 208],
          ],
          color: '#e6d3ab',
          width: 12,
        },
      ]}
    />
    <sprite picture="Texture/art/step-done" x={-170} y={208}>
      <sprite picture="Texture/ui/sign-check" scale={0.75} y={3} />
    </sprite>
    <sprite picture="Texture/art/step-next" y={208}>
      <label text="2" size={56} color="#1585c0" y={4} />
    </sprite>
    <sprite picture="Texture/art/step-later" x={170} y={208}>
      <sprite picture="Texture/ui/star" width={60} height={60} y={5} />
    </sprite>
    <ResultRow icon="Texture/ui/check" caption="答对" value="9" of="/10" stamp="真棒" y={74} />
    <ResultRow icon="Texture/school/alarm-clock" caption="用时" value="01:48" stamp="真快" y={-42} />
    <ResultRow icon="Texture/nature/fire" caption="最高连击" value="7" stamp="厉害" y={-158} />
  </Result>
);

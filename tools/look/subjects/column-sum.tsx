import { Ask, Given, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const CELL = 128;
const STEP = CELL + 12;
export default (
  <Screen title={'从个位算起，\n把竖式填完整。'} done={3} all={10} content={560} tray="digits" grow={1.12}>
    <sprite picture="Texture/art/strip" width={CELL + 4} height={560} x={0} />
    <sprite picture="Texture/art/strip" width={CELL + 4} height={560} x={STEP} />
    <label text="十位" size={38} color="#8a6a45" x={0} y={250} />
    <label text="个位" size={38} color="#8a6a45" x={STEP} y={250} />
    <Given text="3" x={0} y={166} />
    <Given text="5" x={STEP} y={166} />
    <Given text="+" x={-STEP} y={30} />
    <Given text="4" x={0} y={30} />
    <Given text="7" x={STEP} y={30} />
    <sprite picture="Texture/art/rule" width={3 * STEP} height={12} x={-6} y={-58} />
    <sprite picture="Texture/art/gold" width={48} height={52} x={-42} y={-58}>
      <label text="1" size={38} y={3} />
    </sprite>
    <Ask kind="a" state="next" x={0} y={-172} />
    <Ask kind="a" state="typed" text="2" x={STEP} y={-172} />
  </Screen>
);

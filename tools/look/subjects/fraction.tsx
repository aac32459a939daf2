import { Ask, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

export default (
  <Screen title={'涂了颜色的\n是几分之几？'} done={4} all={10} content={400} tray="digits" grow={1.02}>
    <sprite picture="Texture/art/pie-8-5" x={-114} y={-6} />
    <Ask kind="a" state="next" x={222} y={96} />
    <sprite picture="Texture/art/rule" width={176} height={12} x={222} y={0} />
    <Ask kind="a" state="typed" text="8" x={222} y={-96} />
  </Screen>
);

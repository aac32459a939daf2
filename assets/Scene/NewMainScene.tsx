import { Align, Button, handler, Prefab, ref } from '#engine';
import { PadChange } from '#script/app/widgets/PadFitNodes';
import { TabView } from '#script/app/widgets/TabView';
import { MainScene } from '#script/home/scene/MainScene';
import { TabLook } from '#script/home/scene/TabLook';
import home from '../resources/Prefabs/Page/PageHomeNew.tsx';
import { ON_TABLET, TabBar } from '../resources/Prefabs/pieces/bars.tsx';
import { Meadow } from '../resources/Prefabs/pieces/scenes/meadow.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;

/** Stands in a tab until its page is there. */
const coming = (
  <Meadow>
    <figure source="Figures/loading" animation="play" y={100} scale={1.5} />
    <label text="请稍等" size={40} color="#ffffff" outlineWidth={4} outlineColor="#3d9a2b" y={-70} />
  </Meadow>
);

/** By the numbers of `COREPAGE`, of which one is free. */
const TABS = ['HomePage', 'PVPPage', null, 'ParentsCenterPage'];

/** The child's map, the king battle and the parents' page. */
export default (
  <node name="Canvas">
    <MainScene
      tabView={ref('bottomBar', TabView)}
      homePage={new Prefab('Prefabs/Page/PageHomeNew', home)}
      bottomBar={ref('bottomBar')}
      buttonExitH5={ref('bottomBar/Btn_ExitH5')}
    />
    <node name="pages_node">
      {all}
      {TABS.map((name) =>
        name ? (
          <node name={name}>
            {all}
            {name === 'HomePage' ? null : coming}
          </node>
        ) : null,
      )}
    </node>
    <TabBar
      name="bottomBar"
      tabs={[
        { name: 'HomePage', text: '练习', picture: 'Texture/home/tab-practice' },
        { name: 'PVPPage', text: '对战', picture: 'Texture/home/tab-battle', gleams: true },
        { name: 'ParentsCenterPage', text: '我的', picture: 'Texture/home/tab-parents' },
      ]}
    >
      <TabView
        tabButtons={TABS.map((name) => (name ? ref(`Functions/${name}`, Button) : null))}
        tabContents={TABS.map((name) => (name ? ref(`/pages_node/${name}`) : null))}
      />
      <TabLook />
      <sprite name="Btn_ExitH5" picture="Texture/ui/tile-close" active={false}>
        <PadChange values={{ scale: ON_TABLET }} />
        <Button handlers={[handler('/', MainScene, 'onTapExitH5')]} />
      </sprite>
    </TabBar>
  </node>
);

import {
  Align,
  BlockInput,
  Button,
  type Children,
  Cover,
  type Handler,
  Layout,
  Mask,
  type NodeProps,
  ref,
  ScrollView,
  Toggle,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { TILE_ON_TABLET } from './buttons.tsx';

/** Width of the lists on a page. */
export const LIST_WIDTH = 696;
const ROW_HEIGHT = 112;
/** Where a page's content begins, below its top bar. */
const TOP = 152;

const all = <Align left={0} right={0} top={0} bottom={0} />;

/** Ground and top bar of a whole page; goes first into the page's root. */
export function PageGround({
  title,
  back = 'Btn_Close',
  onBack,
  children,
}: {
  title: string;
  /** Name of the way back. */
  back?: string;
  onBack?: Handler;
  /** Lies over the sky. */
  children?: Children;
}) {
  return (
    <fragment>
      {all}
      <BlockInput />
      <sprite name="Ground" picture="Texture/backdrop/sky">
        <Cover />
        {all}
      </sprite>
      {children}
      <node name="TopBar" width={768} height={100}>
        <Align top={44} centerX={0} />
        <sprite name={back} picture="Texture/ui/tile-back" x={-302}>
          <PadFitNodes fitSelf fitScale={TILE_ON_TABLET} />
          <Button handlers={onBack && [onBack]} />
        </sprite>
        <label name="Title" text={title} size={52} />
      </node>
    </fragment>
  );
}

/** Everything below the top bar; what is too long scrolls. */
export function PageContent({ children }: { children: Children }) {
  return (
    <node name="Content" width={768}>
      <Align left={0} right={0} top={TOP} bottom={0} />
      <node name="ScrollView" width={768}>
        {all}
        <ScrollView content={ref('view/root')} />
        <node name="view" width={768}>
          {all}
          <Mask />
          <layout
            name="root"
            type="column"
            resize="container"
            width={768}
            spacingY={32}
            paddingTop={28}
            paddingBottom={70}
          >
            {children}
          </layout>
        </node>
      </node>
      <sprite name="Edge" picture="Texture/backdrop/sky-edge">
        <Align top={0} left={0} right={0} />
      </sprite>
    </node>
  );
}

/** Rows on one white plate. */
export function RowList({ children, ...place }: NodeProps & { children: Children }) {
  return (
    <sprite picture="Texture/ui/row" width={LIST_WIDTH} {...place}>
      <Layout type="column" resize="container" paddingTop={8} paddingBottom={15} />
      {children}
    </sprite>
  );
}

interface RowProps extends NodeProps {
  picture: PicturePath;
  text: string;
  /** A smaller line below the text. */
  tip?: string;
  children?: Children;
}

/** A row with a picture and a text; switches and the like are its children. */
export function ListRow({ picture, text, tip, children, ...place }: RowProps) {
  return (
    <node width={LIST_WIDTH} height={ROW_HEIGHT} {...place}>
      <sprite name="Icon" picture={picture} x={-284} />
      <label name="Label" text={text} size={40} anchorX={0} x={-230} y={tip ? 17 : 0} />
      {tip !== undefined && (
        <label name="Tip" text={tip} size={28} color="#9b8672" anchorX={0} x={-230} y={-27} />
      )}
      {children}
    </node>
  );
}

/** A row that leads somewhere. */
export function LinkRow({ children, onTap, ...row }: RowProps & { name: string; onTap?: Handler }) {
  return (
    <ListRow {...row}>
      <Button handlers={onTap && [onTap]} />
      <sprite name="Arrow" picture="Texture/ui/chevron" x={306} />
      {children}
    </ListRow>
  );
}

/** On unless told otherwise. */
export function Switch({ onChange, ...place }: NodeProps & { onChange: Handler }) {
  return (
    <node name="Toggle" width={150} height={ROW_HEIGHT} {...place}>
      <Toggle isChecked checkMark={ref('On')} checkHandlers={[onChange]} />
      <sprite name="Off" picture="Texture/ui/switch-off" />
      <sprite name="On" picture="Texture/ui/switch-on" />
    </node>
  );
}

import { Align, Button, type Children, type Handler, type NodeProps } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';

type Colour = 'green' | 'orange' | 'blue' | 'red' | 'cream';

interface ButtonProps extends NodeProps {
  /** Buttons are found by their names. */
  name: string;
  text?: string;
  /** Name of the text's node. */
  textName?: string;
  size?: number;
  /** Where the screen's `onBtnClicked` is not to hear of taps. */
  handlers?: Handler[];
  children?: Children;
}

const TEXT: Record<Colour, string> = {
  green: '#ffffff',
  orange: '#ffffff',
  blue: '#ffffff',
  red: '#ffffff',
  cream: '#5b3a1e',
};
const RIM: Record<Colour, string> = {
  green: '#3d9a2b',
  orange: '#d9701a',
  blue: '#3288b5',
  red: '#c23b34',
  cream: '#ffffff',
};

function coloured(colour: Colour) {
  return ({ text, textName = 'Label', size = 44, handlers, children, ...place }: ButtonProps) => (
    <sprite picture={`Texture/ui/button-${colour}`} width={200} height={116} {...place}>
      <Button
        pressed={`Texture/ui/button-${colour}-pressed`}
        disabled="Texture/ui/button-grey"
        handlers={handlers}
      />
      {text !== undefined && (
        <label
          name={textName}
          text={text}
          size={size}
          color={TEXT[colour]}
          outlineWidth={colour === 'cream' ? 0 : 3}
          outlineColor={RIM[colour]}
          y={6}
        />
      )}
      {children}
    </sprite>
  );
}

/** Go, yes. */
export const GreenButton = coloured('green');
/** Undo, reward. */
export const OrangeButton = coloured('orange');
export const BlueButton = coloured('blue');
/** What can't be taken back. */
export const RedButton = coloured('red');
/** The quiet one: cancel, later. */
export const CreamButton = coloured('cream');

type Sign =
  | 'back'
  | 'next'
  | 'close'
  | 'pause'
  | 'play'
  | 'settings'
  | 'again'
  | 'home'
  | 'menu'
  | 'help'
  | 'plus'
  | 'minus';

/** A finger needs less of a tablet's width. */
export const TILE_ON_TABLET = 0.8;

/** The small white button with a sign. */
export function TileButton({
  sign,
  handlers,
  ...place
}: NodeProps & { sign: Sign; name: string; handlers?: Handler[] }) {
  return (
    <sprite picture={`Texture/ui/tile-${sign}`} {...place}>
      <PadFitNodes fitSelf fitScale={TILE_ON_TABLET} />
      <Button handlers={handlers} />
    </sprite>
  );
}

/** The way out of a panel, of which it is a child: in the same corner everywhere. */
export function CloseButton({ handlers, ...place }: NodeProps & { name: string; handlers?: Handler[] }) {
  return (
    <sprite picture="Texture/ui/tile-close" {...place}>
      <Align right={18} top={16} />
      <PadFitNodes fitSelf fitScale={TILE_ON_TABLET} />
      <Button handlers={handlers} />
    </sprite>
  );
}

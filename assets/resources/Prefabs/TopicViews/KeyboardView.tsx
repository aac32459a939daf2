import { Align, type Handler, handler, ref } from '#engine';
import { digitKey, KEYBOARD, SYMBOL_2_NODE } from '#script/data/questions/keys';
import { KeyboardView } from '#script/question/frame/keypad/KeyboardView';
import { CreamButton, GreenButton, OrangeButton } from '../pieces/buttons.tsx';
import { TO_THE_GLASS } from '../pieces/panels.tsx';
import { INK } from '../pieces/question/cells.tsx';

function SignKey({ name, sign, handlers }: { name: string; sign: string; handlers: Handler[] }) {
  return (
    <CreamButton name={name} handlers={handlers}>
      {/* Signs lie low in the font. */}
      <label text={sign} size={84} color={INK.sign} y={16} />
    </CreamButton>
  );
}

const signKeys = (signs: string) =>
  [...signs].map((sign) => (
    <SignKey
      name={SYMBOL_2_NODE[sign]!}
      sign={sign}
      handlers={[handler('/', KeyboardView, 'buttonClick_symbol', sign)]}
    />
  ));

/** The keys stand where the pad of the question and the screen ask for them. */
export default (
  <node name="KeyboardView" width={768}>
    <Align bottom={0} />
    <KeyboardView
      RootNode={ref('Root')}
      tray={ref('Root/Tray')}
      NumberClick_node={ref('Root/NumberClick')}
      SymbbolClickCompare_node={ref('Root/SymbolClickCompare')}
      SymbbolClickPlusOrMinus_node={ref('Root/SymbolClickPlusOrMinus')}
      DotClick={ref('Root/Dot')}
      Button_ok={ref('Root/Button_ok')}
      Button_delete={ref('Root/Button_delete')}
    />
    <node name="Root">
      <sprite
        name="Tray"
        picture="Texture/ui/tray-keys"
        width={768}
        height={456}
        anchorY={0}
        blocksTouch
        overhang={TO_THE_GLASS}
      />
      <node name="NumberClick">
        {[...'0123456789'].map((digit) => (
          <CreamButton
            name={digitKey(digit)}
            text={digit}
            size={72}
            handlers={[handler('/', KeyboardView, 'buttonClick_num', digit)]}
          />
        ))}
      </node>
      <node name="SymbolClickCompare">{signKeys('<>=')}</node>
      <node name="SymbolClickPlusOrMinus">{signKeys('+-')}</node>
      <node name="Dot">
        <SignKey name="Button_dot" sign="." handlers={[handler('/', KeyboardView, 'buttonClick_dot', '.')]} />
      </node>
      <OrangeButton
        name="Button_delete"
        handlers={[handler('/', KeyboardView, 'buttonClick_del', KEYBOARD.DEL)]}
      >
        <sprite name="Sign" picture="Texture/ui/sign-erase" y={5} scale={0.9} />
      </OrangeButton>
      <GreenButton
        name="Button_ok"
        text={KEYBOARD.OK}
        size={46}
        handlers={[handler('/', KeyboardView, 'buttonClick_ok', KEYBOARD.OK)]}
      />
    </node>
  </node>
);

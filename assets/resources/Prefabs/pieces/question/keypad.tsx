import { Prefab } from '#engine';
import keypad from '../../TopicViews/KeyboardView.tsx';

/** For scenes with a keypad of their own. */
export const keyboardPfb = new Prefab('KeyboardView', keypad);

import { addReader, addSounds } from '#engine/audio/index';
import { effects } from './effects.ts';
import { lines } from './lines.ts';
import { questions } from './questions.ts';
import { tunes } from './tunes.ts';

// Importing this file makes every sound of the game playable by its path.
addSounds(tunes);
addSounds(effects);
addSounds(questions);
addSounds(lines);

addReader(() => import('./voice/index.ts'));

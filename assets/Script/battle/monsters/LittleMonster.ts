import { MonsterBase } from './MonsterBase.ts';

/** One of the five that come before the boss. */
export class LittleMonster extends MonsterBase {}

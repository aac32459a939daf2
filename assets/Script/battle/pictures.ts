import type { PicturePath } from '#engine/assets/pictures';
import type { BigDanEnum } from '../data/ranks.ts';
import { PVPGameManager } from './PVPGameManager.ts';

export const rankIcon = (rank: BigDanEnum): PicturePath => `Texture/DanSpriteFrame/${rank}`;

/** The opponent who was found. */
export const opponentHead = () => `AIHead/AI_${PVPGameManager.Instance.AIHeadId}` as PicturePath;

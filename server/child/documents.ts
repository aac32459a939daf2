import { malformed } from '../envelope.ts';
import type { Database } from '../store/store.ts';

/** What is kept whole for each child. */
export interface Documents {
  /** The placement: where the child starts on the map, and since when. */
  rating: { travelId: number; gradeType: number; gradeId: number; placedAt?: number };
  /** The guide record; the game owns its fields. */
  guide: {
    playerGuideData?: Record<string, unknown>;
    /** When the child came to the place in it. */
    placeReachedAt?: number;
    /** Milliseconds since then: only in answers. */
    placeAge?: number;
    [field: string]: unknown;
  };
  /** Treasure boxes by the place of the travel before them: false as long as the child has still to open one. */
  boxes: Record<string, boolean>;
  settings: Record<string, unknown>;
  activities: Record<string, { beginTime: number; isAllComplete: boolean }>;
  channel: Record<string, unknown>;
  saveBird: { bestAmount: number };
  /** Figures that achievements count. */
  figures: Partial<Figures>;
  signIn: Record<string, { days: number[]; awardsDue: number }>;
  battleDay: { day: number; totalTimes: number };
}

export interface Figures {
  /** Workbook pages judged, and those with at least 95 % right. */
  pages: number;
  highScorePages: number;
  /** Ids of the teaching videos watched. */
  guides: number[];
  /** The highest king-battle rank ever, as achievements number them. */
  bestDivision: number;
  /** King battles won, and most of them in a row. */
  wins: number;
  bestWinningStreak: number;
  /** Runs of the bird game that ended well, and which of the first three places they have reached. */
  birdRescues: number;
  birdPlaces: number[];
}

/** Records that requests add to could grow for ever. */
const LONGEST_DOCUMENT = 256 * 1024;

export type DocumentName = keyof Documents;

export async function readDocument<N extends DocumentName>(
  database: Database,
  accountId: string,
  name: N,
): Promise<Documents[N] | undefined> {
  const row = await database
    .selectFrom('document')
    .select('bodyJson')
    .where('accountId', '=', accountId)
    .where('name', '=', name)
    .executeTakeFirst();
  return row && JSON.parse(row.bodyJson);
}

export const documentOrEmpty = async <N extends DocumentName>(
  database: Database,
  accountId: string,
  name: N,
): Promise<Documents[N] | { [field in keyof Documents[N]]?: undefined }> =>
  (await readDocument(database, accountId, name)) ?? {};

export async function writeDocument<N extends DocumentName>(
  database: Database,
  accountId: string,
  name: N,
  body: Documents[N],
) {
  const bodyJson = JSON.stringify(body);
  if (bodyJson.length > LONGEST_DOCUMENT) throw malformed('内容过长');
  await database
    .insertInto('document')
    .values({ accountId, name, bodyJson })
    .onConflict((conflict) => conflict.columns(['accountId', 'name']).doUpdateSet({ bodyJson }))
    .execute();
}

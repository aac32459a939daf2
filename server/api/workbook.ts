import * as v from 'valibot';
import { attemptsOf, limitReports } from '../account/attempts.ts';
import { HOUR } from '../clock.ts';
import { type Call, type ChildCall, nothing, own } from '../endpoint.ts';
import { MildRefusal, malformed, Refusal } from '../envelope.ts';
import { text } from '../fields.ts';
import { askGateway } from '../gateway.ts';
import { fileOfPhoto, photoPath } from '../photos.ts';
import { reachAchievements } from '../rewards/achievements.ts';
import { aside } from '../workbook/aside.ts';
import { HIDDEN_CORNER, UNREADABLE } from '../workbook/judge/result.ts';
import { exercisesOn } from '../workbook/sheets.ts';

const HIGH_SCORE = 95;
/** Of one child; each keeps a core busy for a while. */
const PHOTOS_AN_HOUR = 60;

/** Photographed workbook pages. */
export const workbook = [
  own('GET', '/api/varko/user/v1/picJudgement/checkCondition', nothing, ({ settings }) => ({
    status: true,
    /** Why not, for the child. */
    dsc: '',
    // A verdict and an analysis for each exercise are what the game calls so.
    provider: { name: settings.pictureJudgeGateway ? settings.pictureJudgeFormat : 'DEEP_BLUE' },
  })),
  own('POST', '/api/varko/picJudgement', v.object({ ossUrl: text(2000), provider: text(50) }), judge),
  own('POST', '/api/varko/qrDetail', v.object({ qrData: text(2000) }), (_, { qrData }) => {
    // The code on a page is the page's key, alone or as the last part of an address.
    const pageKey = qrData.match(/([A-Za-z0-9]+(?:_[A-Za-z0-9]+)+)\/?$/)?.[1];
    if (!pageKey) throw new Refusal('UNKNOWN_PAGE', 400, '无法识别的二维码');
    return { pageKey };
  }),
  own(
    'POST',
    '/api/varko/reportBookStatistics',
    v.object({ correctRate: v.pipe(v.number(), v.minValue(0), v.maxValue(100)), pageKey: text(100) }),
    (call, { correctRate }) =>
      call.writeOnce(async (database) => {
        await limitReports(database, call, 'pages');
        const achievements = await reachAchievements(database, call, ({ pages, highScorePages }) => ({
          pages: pages + 1,
          highScorePages: highScorePages + (correctRate >= HIGH_SCORE ? 1 : 0),
        }));
        return { achievements };
      }),
  ),
];

/** The list of exercises on an uploaded photo, each with its verdict. */
async function judge(call: ChildCall, { ossUrl, provider }: { ossUrl: string; provider: string }) {
  // Whoever judges opens what it is told to, so nobody may name anything else.
  const photo = photoPath.exec(ossUrl)?.[0];
  if (!photo) throw malformed('不是上传的照片');
  const times = await call.write((database) =>
    attemptsOf(database, `judging of ${call.childId}`, HOUR, call.now),
  );
  if (times > PHOTOS_AN_HOUR)
    throw new MildRefusal('INVOKE_TOO_FREQUENCY', 429, '今天拍得真多！休息一会儿再来吧');
  const { settings, store } = call;
  const exercises = settings.pictureJudgeGateway
    ? await judgeElsewhere(call, photo, provider)
    : await aside
        .judge(call.childId, fileOfPhoto(settings, photo), (code) => exercisesOn(store, code))
        .catch((failure) => console.error('A photo could not be judged:', failure));
  if (exercises === HIDDEN_CORNER)
    throw new MildRefusal(
      'INVOKE_RPC_FAIL',
      400,
      '没有看清纸的四个角。请把整张纸拍进去，手指别挡住黑点，再拍一次',
    );
  if (exercises === UNREADABLE)
    throw new MildRefusal('INVOKE_RPC_FAIL', 400, '照片打不开。请用相机的普通模式，再拍一次');
  if (!Array.isArray(exercises)) throw new MildRefusal('INVOKE_RPC_FAIL', 503, '判题服务繁忙，请稍后再试');
  return exercises;
}

async function judgeElsewhere({ settings, caller }: Call, photo: string, provider: string) {
  const { pictureJudgeGateway: address, pictureJudgeKey: key } = settings;
  const asked = { ossUrl: caller.origin + photo, provider };
  const reply = await askGateway('PICTURE_JUDGE_GATEWAY', { address, key, seconds: 20 }, asked);
  return reply?.json().catch(() => undefined);
}

import * as v from 'valibot';
import { type Call, type Endpoint, nothing, own } from '../endpoint.ts';
import { MildRefusal, malformed, Refusal } from '../envelope.ts';
import { text } from '../fields.ts';
import { photoPath } from '../photos.ts';
import { reachAchievements } from '../rewards/achievements.ts';

const HIGH_SCORE = 95;

/** Photographed workbook pages. */
export const workbook: Endpoint[] = [
  own('GET', '/api/varko/user/v1/picJudgement/checkCondition', nothing, ({ settings }) => {
    const status = settings.pictureJudgeGateway !== '';
    return {
      status,
      dsc: status ? '' : '拍照判题暂未开放，敬请期待',
      provider: { name: settings.pictureJudgeFormat },
    };
  }),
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
      call.writeOnce(async (database) => ({
        achievements: await reachAchievements(database, call, ({ pages, highScorePages }) => ({
          pages: pages + 1,
          highScorePages: highScorePages + (correctRate >= HIGH_SCORE ? 1 : 0),
        })),
      })),
  ),
];

/** Hands an uploaded photo to the judging service, whose list of exercises the game reads as it comes. */
async function judge({ settings, caller }: Call, { ossUrl, provider }: { ossUrl: string; provider: string }) {
  const failed = () => new MildRefusal('INVOKE_RPC_FAIL', 503, '判题服务繁忙，请稍后再试');
  if (settings.pictureJudgeGateway === '') throw failed();
  // The service fetches what it is told to, so nobody may name another address.
  const photo = photoPath.exec(ossUrl)?.[0];
  if (!photo) throw malformed('不是上传的照片');
  const reply = await fetch(settings.pictureJudgeGateway, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${settings.pictureJudgeKey}` },
    body: JSON.stringify({ ossUrl: caller.origin + photo, provider }),
    signal: AbortSignal.timeout(20_000),
  }).catch(() => undefined);
  const exercises = reply?.ok ? await reply.json().catch(() => undefined) : undefined;
  if (!Array.isArray(exercises)) throw failed();
  return exercises;
}

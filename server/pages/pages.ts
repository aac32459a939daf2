import { Hono } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { masked } from '../account/accounts.ts';
import { childOfToken } from '../account/sessions.ts';
import { timeText } from '../clock.ts';
import { Refusal } from '../envelope.ts';
import { callerOf, type Http, readBody } from '../http/api.ts';
import { keepMessage } from '../messages.ts';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import type { Tables } from '../store/tables.ts';
import { agreementsOf, operatorOf } from './agreements.ts';
import { feedbackForm, LONGEST_FEEDBACK, SCRIPT, SCRIPT_PATH } from './feedbackForm.ts';
import { childOfWebPass, makeWebPass, PASS_LASTS } from './webPass.ts';

const PASS = 'webPass';
/** The pages on which parents write to the operator. */
const WITH_FORM = ['/ticket', '/account'];

/** The web pages for parents that the game opens: agreements, stored information, complaints, help. */
export function createPages(store: Store, settings: Settings) {
  const pages = new Hono<Http>();
  const agreements = agreementsOf(settings);

  pages.get('/market/agreement', (context) => {
    const key = context.req.query('agreementKey') ?? '';
    const { title, paragraphs } = Object.hasOwn(agreements, key)
      ? agreements[key]!
      : agreements.userServiceAgreement!;
    return context.html(
      page(
        title,
        paragraphs.map((text) => html`<p>${text}</p>`),
      ),
    );
  });

  // One page for the three; what follows "#" in the address chooses.
  pages.get('/market/dozidivPolicy/', (context) =>
    context.html(page('用户协议与隐私政策', policies(agreements))),
  );

  pages.get('/innovation-h5/informationCollection/', async (context) => {
    const rows = await storedInformation(store, settings, context.req.query('token') ?? '');
    context.header('cache-control', 'no-store');
    context.header('referrer-policy', 'no-referrer');
    return context.html(
      page(
        '个人信息收集清单',
        rows
          ? html`<dl>${rows.map(([name, value]) => html`<dt>${name}</dt><dd>${value}</dd>`)}</dl>`
          : html`<p>您还没有登录。练习进度只保存在本设备上，我们这里没有您的账号信息。</p>`,
      ),
    );
  });

  // Opens a page of this server already signed in; other sites never get the login.
  pages.get('/page/appWeb/portal/appWebLogin', async (context) => {
    const { origin } = callerOf(context, settings);
    const address = context.req.query('targetUrl') ?? '';
    const target = URL.canParse(address, origin) ? new URL(address, origin) : undefined;
    if (!target || !/^https?:$/.test(target.protocol) || !origin.endsWith(`//${target.host}`))
      return context.html(page('无法打开', html`<p>这个页面不属于图米口算。</p>`), 400);
    const now = Date.now();
    const childId = await childOfToken(store.read, context.req.query('authToken') ?? '', now).catch(() => '');
    for (const path of WITH_FORM)
      setCookie(context, PASS, childId && makeWebPass(settings, childId, now), {
        httpOnly: true,
        sameSite: 'Lax',
        secure: origin.startsWith('https:'),
        path,
        maxAge: PASS_LASTS,
      });
    context.header('referrer-policy', 'no-referrer');
    return context.redirect(target.href);
  });

  // The form carries the pass, since browsers send no cookies with a form in a sandboxed frame.
  pages.get('/ticket/apply', (context) => {
    context.header('cache-control', 'no-store');
    return context.html(page('意见建议与投诉举报', feedbackForm(getCookie(context, PASS))));
  });
  pages.get(SCRIPT_PATH, (context) => context.body(SCRIPT, 200, { 'content-type': 'text/javascript' }));
  pages.post('/ticket/apply', async (context) => {
    // That frame counts as another site. Nobody's login comes with the form, and the answer tells nothing.
    context.header('access-control-allow-origin', '*');
    const call = { store, caller: callerOf(context, settings), now: Date.now() };
    try {
      const fields = new URLSearchParams(String(await readBody(context.env.incoming, LONGEST_FEEDBACK * 9)));
      const text = fields.get('text')?.trim().slice(0, LONGEST_FEEDBACK);
      const pass = fields.get('pass') ?? '';
      if (!text) return context.html(page('意见建议与投诉举报', feedbackForm(pass)));
      const childId = childOfWebPass(settings, pass, call.now) ?? null;
      await keepMessage(call, 'feedback', childId, { text, contact: fields.get('contact')?.slice(0, 100) });
      return context.html(page('提交成功', html`<p>谢谢您的反馈，我们会认真阅读。</p>`));
    } catch (failure) {
      if (!(failure instanceof Refusal)) throw failure;
      return context.html(page('提交失败', html`<p>${failure.message}</p>`), 400);
    }
  });

  pages.get('/account/customer-service/list', (context) => {
    context.header('cache-control', 'no-store');
    return context.html(
      page(
        '帮助与客服',
        html`${operatorOf(settings).map((text) => html`<p>${text}</p>`)}
          ${feedbackForm(getCookie(context, PASS))}
          <h2>进度不见了？</h2><p>请确认登录的是同一个手机号。没有登录时，进度只保存在原来的设备上。</p>
          <h2>收不到验证码？</h2><p>请检查手机号，并在一分钟后重新获取。</p>`,
      ),
    );
  });
  return pages;
}

/** The tables with records of one child. */
type Owned = {
  [name in keyof Tables]: Tables[name] extends { accountId: string | null } ? name : never;
}[keyof Tables];

async function storedInformation(store: Store, { timeZoneOffset }: Settings, token: string) {
  const childId = await childOfToken(store.read, token, Date.now()).catch(() => undefined);
  if (!childId) return undefined;
  const account = await store.read
    .selectFrom('account')
    .select(['mobile', 'name', 'createdAt', 'gold'])
    .where('id', '=', childId)
    .executeTakeFirstOrThrow();
  const count = async (...tables: Owned[]) => {
    const rows = tables.map((table) =>
      store.read
        .selectFrom(table)
        .select((row) => row.fn.countAll().as('count'))
        .where('accountId', '=', childId)
        .executeTakeFirstOrThrow(),
    );
    return (await Promise.all(rows)).reduce((sum, row) => sum + Number(row.count), 0);
  };
  return [
    ['手机号', masked(account.mobile)],
    ['学号', childId],
    ['昵称', account.name],
    ['注册时间', timeText(account.createdAt, timeZoneOffset)],
    ['金币', account.gold],
    ['关卡记录', `${await count('travel')} 条`],
    ['错题记录', `${await count('wrongQuestion')} 条`],
    ['练习日期', `${await count('checkin')} 天`],
    ['对战记录', `${await count('kingLevel', 'season')} 条`],
    ['活动和成就', `${await count('task', 'achievement')} 条`],
    ['反馈和运行日志', `${await count('message')} 条`],
  ];
}

type Content = ReturnType<typeof html> | ReturnType<typeof html>[];

const policies = (agreements: ReturnType<typeof agreementsOf>) => [
  html`<style>section { display: none } section:target { display: block; scroll-margin-top: 10rem }</style>`,
  ...Object.entries({
    userPolicy: agreements.userServiceAgreement!,
    privacyPolicy: agreements.privacyPolicy!,
    childrenPolicy: agreements.childrenPolicy!,
  }).map(([name, { title, paragraphs }]) => {
    const text = paragraphs.map((paragraph) => html`<p>${paragraph}</p>`);
    return html`<section id="/${name}"><h2>${title}</h2>${text}</section>`;
  }),
];

const page = (title: string, content: Content) => html`<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { max-width: 40rem; margin: 0 auto; padding: 1.5rem; font: 1rem/1.8 system-ui, sans-serif; color: #33424d; background: #f6fbf4; }
  h1 { font-size: 1.4rem; color: #2b7a3d; }
  h2 { font-size: 1.05rem; margin: 1.5rem 0 0; }
  dt { color: #6b7c86; font-size: .9rem; }
  dd { margin: 0 0 .8rem; }
  label { display: block; margin-bottom: 1rem; }
  textarea, input { box-sizing: border-box; width: 100%; padding: .6rem; border: 1px solid #b9cdbd; border-radius: .6rem; font: inherit; }
  output { display: block; margin-bottom: .6rem; color: #c4502a; }
  button { width: 100%; padding: .7rem; border: 0; border-radius: 2rem; background: #3fa556; color: #fff; font: inherit; font-weight: bold; }
</style>
<h1>${title}</h1>
${content}
</html>`;

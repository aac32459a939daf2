/** What every request is answered with. */
export interface Envelope {
  code: string;
  status: number;
  /** Meant for the child or parent. */
  message: string;
  data: unknown;
  /** Why a success brings nothing. */
  subCode?: string;
}

export const LOGIN_EXPIRED = 1001;
export const LOGGED_IN_ELSEWHERE = 1005;

/** A request that is turned down for a reason that the caller may know. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** Turned down within a successful answer: the caller reads the reason from `subCode`. */
export class MildRefusal extends Refusal {}

export const succeed = (data: unknown): Envelope => ({
  code: 'SUCCESS',
  status: 200,
  message: '',
  data: data ?? null,
});

export function refuse(refusal: Refusal): Envelope {
  const { code, status, message } = refusal;
  if (refusal instanceof MildRefusal) return { ...succeed(null), subCode: code, message };
  return { code, status, message, data: null };
}

export const loginExpired = () => new Refusal('LOGIN_EXPIRED', LOGIN_EXPIRED, '登录已过期');
export const loggedInElsewhere = () =>
  new Refusal('LOGGED_IN_ELSEWHERE', LOGGED_IN_ELSEWHERE, '您的账号已在其他设备登录');
export const malformed = (what: string) => new Refusal('BAD_REQUEST', 400, `请求内容有误：${what}`);
export const notOffered = () => new Refusal('NOT_FOUND', 404, '没有这个接口');
export const serverError = () => new Refusal('SERVER_ERROR', 500, '服务器开小差了，请稍后再试');
export const tooOften = () => new Refusal('TOO_MANY_REQUESTS', 429, '操作太频繁，请稍后再试');

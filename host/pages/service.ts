import { copyText } from '../copyText.ts';
import type { Host } from '../Host.ts';
import chat from './art/chat.svg';
import { h, openPage, picture, toast } from './page.ts';
import { showWebPage } from './web.ts';

const ANSWERS = {
  进度不见了怎么办:
    '请用原来的手机号登录。没有登录时，进度只保存在这台设备上；第一次登录新账号时，会自动存到账号里。',
  收不到验证码怎么办: '请检查手机号，等倒计时结束后重新获取。验证码5分钟内有效。',
  没有声音怎么办: '请调高设备音量，并在“设置”里打开背景音乐。',
  怎样注销账号: '打开“设置 — 账号管理 — 注销账号”，用验证码确认。注销后，学习记录不能恢复。',
  上传的照片会怎样使用: '照片只用来批改口算，一天后自动删除。',
};

/** The way to a person, answers to what parents ask, and the device number that support needs. */
export function showCustomerService(host: Host): Promise<void> {
  const deviceId = host.store.get('deviceId') ?? '';
  const url = signedIn(host, '/account/customer-service/list');
  return openPage({ title: '客服中心' }, ({ dialog }) => [
    picture(chat),
    h('h2', {}, '您好，请问遇到了什么问题？'),
    h(
      'button',
      { className: 'host-go', onclick: () => void showWebPage(host, { url, title: '联系客服' }) },
      '联系客服',
    ),
    ...Object.entries(ANSWERS).map(([question, answer]) =>
      h('details', { name: 'question' }, h('summary', {}, question), h('p', {}, answer)),
    ),
    h(
      'button',
      {
        className: 'host-plain',
        onclick: () =>
          copyText(deviceId).then(
            () => toast('已复制', dialog),
            () => toast(deviceId, dialog),
          ),
      },
      '复制设备编号',
    ),
  ]).closed;
}

/** The address by which a page of the backend opens for the account in use: never log it. */
function signedIn({ store, backend }: Host, path: string): string {
  const token = store.get('account')?.token;
  if (!token) return backend.address(path).href;
  const query = new URLSearchParams({ authToken: token, targetUrl: path });
  return backend.address(`/page/appWeb/portal/appWebLogin?${query}`).href;
}

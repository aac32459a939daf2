import { type Conditions, setConditions } from '../conditions.ts';
import type { Host } from '../Host.ts';
import { h, openPage, toast } from './page.ts';

type Choice = [text: string, change: Partial<Conditions>];

const LASTING: Choice[] = [
  ['没有网络', { offline: true }],
  ['网络很慢（3 秒）', { delay: 3000 }],
  ['下次启动：强制更新', { updateType: 1 }],
  ['下次启动：可选更新', { updateType: 2 }],
  ['下次请求：登录已过期', { refuseLogin: 1001 }],
  ['下次请求：在其他设备登录', { refuseLogin: 1005 }],
  ['设备信息不全', { bareDeviceInfo: true }],
  ['没有安装微信', { withoutWechat: true }],
  ['显示游戏调试面板', { debugSwitch: true }],
];

const EVENTS = ['OnNativeInitialized', 'LoginWechatSuccess', 'LoginGuest', 'LoginBack', 'VideoPlayFinished'];

/** A handle at the edge of the screen that opens the debug page. */
export function showDebugHandle(host: Host) {
  document.body.append(
    h(
      'button',
      { className: 'host-debug-handle', ariaLabel: '宿主调试', onclick: () => showDebug(host) },
      '⚙',
    ),
  );
}

function showDebug(host: Host) {
  const { store, conditions, game, onVisible } = host;
  openPage({ title: '宿主调试' }, ({ dialog }) => {
    const act = (text: string, run: () => unknown) => {
      const onclick = () => {
        run();
        toast(`已执行：${text}`, dialog);
      };
      return h('button', { onclick }, text);
    };
    const isSet = (change: Partial<Conditions>) =>
      Object.entries(change).every(([key, value]) => conditions[key as keyof Conditions] === value);
    const boxes = LASTING.map(([text, change]) => {
      const off = Object.fromEntries(
        Object.entries(change).map(([key, value]) => [key, value === true ? false : 0]),
      );
      const box = h('input', { type: 'checkbox', checked: isSet(change) });
      box.onchange = () => {
        setConditions(store, conditions, box.checked ? change : off);
        boxes.forEach(({ box }, index) => {
          box.checked = isSet(LASTING[index]![1]);
        });
      };
      return { box, label: h('label', { className: 'host-row' }, box, h('span', {}, text)) };
    });
    return [
      h('section', { className: 'host-panel' }, ...boxes.map(({ label }) => label)),
      h(
        'section',
        { className: 'host-panel' },
        h('h2', {}, '立刻发生'),
        h(
          'div',
          { className: 'host-buttons' },
          act('切到后台 2 秒', () => {
            onVisible(false);
            setTimeout(onVisible, 2000, true);
          }),
          act('宿主要求退出登录', () => game.call('CalculateGameHandler', 'logout')),
          act('推送打开网页', () =>
            game.call('CalculateGameHandler', 'showWebView', { url: location.origin, title: '推送' }),
          ),
          act('审核模式', () => game.call('CalculateGameHandler', 'sendCheckMode', { isCheckMode: true })),
          ...EVENTS.map((name) => act(name, () => game.raise(name))),
          act('重新启动', () => location.reload()),
        ),
      ),
    ];
  });
}

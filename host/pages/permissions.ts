import bell from './art/bell.svg';
import camera from './art/camera.svg';
import { h, openPage, picture } from './page.ts';

const STATES = { granted: '已允许', denied: '已拒绝，可在浏览器的网站设置里修改', prompt: '使用时询问' };

const PERMISSIONS = [
  {
    name: 'camera',
    title: '相机',
    art: camera,
    ask: async () => {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      for (const track of stream.getTracks()) track.stop();
    },
  },
  { name: 'notifications', title: '通知', art: bell, ask: () => Notification.requestPermission() },
];

/** What the game may use on this device, as the browser tells it. */
export function showPermissions(): Promise<void> {
  return openPage({ title: '权限管理' }, () => [
    h('section', { className: 'host-panel' }, ...PERMISSIONS.map(permissionRow)),
  ]).closed;
}

function permissionRow({ name, title, art, ask }: (typeof PERMISSIONS)[number]) {
  const state = h('p', { className: 'host-note' });
  const allow = h('button', { hidden: true }, '允许');
  const refresh = async () => {
    // Safari before 16 doesn't tell.
    const asked = navigator.permissions?.query({ name: name as PermissionName });
    const status = await asked?.catch(() => undefined);
    state.textContent = STATES[status?.state ?? 'prompt'];
    allow.hidden = status?.state !== 'prompt';
  };
  allow.onclick = () =>
    Promise.resolve(ask())
      .catch(() => {})
      .then(refresh);
  refresh();
  return h('div', { className: 'host-row' }, picture(art), h('div', {}, title, state), allow);
}

import camera from './art/camera.svg';
import { h, openPage, picture } from './page.ts';

const STATES = { granted: '已允许', denied: '已拒绝，可在浏览器的网站设置里修改', prompt: '使用时询问' };

/** What the game may use on this device, as the browser tells it: it asks for nothing but the camera. */
export function showPermissions(): Promise<void> {
  const state = h('p', { className: 'host-note' });
  const allow = h('button', { hidden: true }, '允许');
  const refresh = async () => {
    // Safari before 16 doesn't tell.
    const asked = navigator.permissions?.query({ name: 'camera' as PermissionName });
    const status = await asked?.catch(() => undefined);
    state.textContent = STATES[status?.state ?? 'prompt'];
    allow.hidden = status?.state !== 'prompt';
  };
  allow.onclick = () =>
    useCamera()
      .catch(() => {})
      .then(refresh);
  void refresh();
  return openPage({ title: '权限管理' }, () => [
    h(
      'section',
      { className: 'host-panel' },
      h('div', { className: 'host-row' }, picture(camera), h('div', {}, '相机', state), allow),
    ),
  ]).closed;
}

async function useCamera() {
  const stream = await navigator.mediaDevices.getUserMedia({ video: true });
  for (const track of stream.getTracks()) track.stop();
}

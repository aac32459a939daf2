import type { HostRecords } from '../HostRecords.ts';
import { h } from './page.ts';
import { showWebPage } from './web.ts';

const AGREEMENTS = {
  userServiceAgreement: '《用户服务协议》',
  privacyPolicy: '《隐私政策》',
  childrenPolicy: '《儿童隐私政策》',
};

/** What parents agree to, each to be read with a tap. */
export const agreementLinks = (host: HostRecords) =>
  Object.entries(AGREEMENTS).map(([key, title]) => {
    const url = host.backend.address(`/market/agreement?agreementKey=${key}`).href;
    const onclick = (event: Event) => {
      event.preventDefault();
      showWebPage(host, { url, title });
    };
    return h('a', { href: '#', onclick }, title);
  });

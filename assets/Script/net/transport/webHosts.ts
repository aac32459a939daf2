/** Where the page came from, unless the build names another place. */
const here = globalThis.location?.origin ?? '';

/** Agreements, policies and the maker's other web pages. */
export const h5PageHost = import.meta.env?.VITE_H5_PAGE_HOST ?? here;
/** The user centre, whose login page opens a web page already signed in. */
export const ucApiHost = import.meta.env?.VITE_UC_API_HOST ?? here;
/** Account pages, customer service among them. */
export const accountPageHost = import.meta.env?.VITE_ACCOUNT_PAGE_HOST ?? here;
/** Complaints and suggestions. */
export const ticketSiteHost = import.meta.env?.VITE_TICKET_SITE_HOST ?? here;
/** What an embedded page shows before it goes. */
export const neutralWebPageUrl = import.meta.env?.VITE_NEUTRAL_WEB_PAGE ?? 'about:blank';
/** The game's number in the government's register of web sites. */
export const icpRecordNumber = import.meta.env?.VITE_ICP_RECORD_NUMBER ?? '';
/** The government's registration lookup. */
export const recordNumberPageUrl =
  import.meta.env?.VITE_RECORD_NUMBER_PAGE ?? 'https://beian.miit.gov.cn/#/home';
/** Domain that the host treats as the app's own in its web view. */
export const customDomain = /^https?:..([^/:]+)/.exec(h5PageHost)?.[1] ?? '';

/** Not a script, a file or another app's address. */
export const isWebAddress = (url: string | null | undefined): url is string =>
  !!url && /^https?:/i.test(url) && URL.canParse(url);

/** A page of the maker: it may learn who is logged in. */
export function isOwnAddress(url: string): boolean {
  const { hostname } = new URL(url);
  return [h5PageHost, ucApiHost, accountPageHost, ticketSiteHost]
    .filter(isWebAddress)
    .some((own) => hostname === new URL(own).hostname || hostname.endsWith(`.${new URL(own).hostname}`));
}

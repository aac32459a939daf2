import { Singleton } from '../../data/Singleton.ts';

/** Remembers for this run which domain answered in place of another, so that downloads go there at once. */
export class DomainMgr extends Singleton {
  private readonly _domains = new Map<string, string>();

  static get Instance(): DomainMgr {
    return DomainMgr.GetInstance(DomainMgr);
  }

  /** Host and port of an address. */
  parseDomain(url?: string): string | undefined {
    return url?.split('/')[2];
  }

  getAccessibleDomain(domain?: string): string | undefined {
    return domain ? this._domains.get(domain) : undefined;
  }

  setAccessibleDomain(domain: string | undefined, accessibleDomain: string): void {
    if (domain) this._domains.set(domain, accessibleDomain);
  }
}

/** Sends records to a collector on the web. Lost ones stay lost; without an address all are dropped. */
export class Collector {
  constructor(private readonly address: string) {}

  send(record: object): void {
    if (!this.address) return;
    // A page that closes still sends what was kept alive.
    fetch(this.address, { method: 'POST', body: JSON.stringify(record), keepalive: true }).catch(() => {});
  }
}

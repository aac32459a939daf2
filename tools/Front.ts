import { createServer, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

/** The line to a server, and what may have become of its address. */
export class Front {
  /** Milliseconds after which a page comes. */
  lateness = 0;
  /** Where everybody is sent. */
  movedTo = '';
  url = '';

  private constructor(private readonly server: Server) {}

  static async of(port: number): Promise<Front> {
    const front = new Front(
      createServer((asked, answer) => {
        const { url: path = '', method, headers } = asked;
        const pass = () => {
          // Browsers would follow it for good.
          const moved = { location: front.movedTo + path, 'cache-control': 'no-store' };
          if (front.movedTo) return answer.writeHead(301, moved).end();
          const passed = request({ host: '127.0.0.1', port, path, method, headers }, (given) => {
            answer.writeHead(given.statusCode!, given.headers);
            given.pipe(answer);
          });
          passed.on('error', () => asked.socket.destroy());
          return asked.pipe(passed);
        };
        setTimeout(pass, path === '/' ? front.lateness : 0);
      }),
    );
    await new Promise<void>((resolve) => front.server.listen(0, '127.0.0.1', resolve));
    front.url = `http://127.0.0.1:${(front.server.address() as AddressInfo).port}`;
    return front;
  }

  close(): void {
    this.server.close();
    this.server.closeAllConnections();
  }
}

/*
 * Joins the applications that the other modules make into one, all mounted at the root.
 * Registration order is the order in which routes are tried, and the first one that answers ends
 * the search. A Refusal thrown by a handler becomes an envelope in the error handler; other
 * failures are logged and answered as a server error, after which the connection closes.
 */
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { createAnswer } from '../answer.ts';
import { notOffered, Refusal, refuse, serverError } from '../envelope.ts';
import { createPages } from '../pages/pages.ts';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import { createApi, type Http, send } from './api.ts';
import { createFiles } from './files.ts';
import { createHealth } from './health.ts';
import { createUploads } from './uploads.ts';
import { createWorkbooks } from './workbooks.ts';

/** Everything that this server answers: the endpoints, uploads, pages and files. */
export function createApp(store: Store, settings: Settings) {
  const app = new Hono<Http>();
  const crossOrigin = cors({
    origin: settings.allowedOrigins.includes('*') ? '*' : settings.allowedOrigins,
    allowMethods: ['GET', 'POST'],
    maxAge: 86_400,
  });
  app.onError((failure, context) => {
    if (failure instanceof Refusal) return send(context, refuse(failure));
    console.error(`${context.req.method} ${context.req.path} failed:`, failure);
    // Whatever else the connection brings may be the rest of this request.
    context.header('connection', 'close');
    return send(context, refuse(serverError()));
  });
  app.use((context, next) => (context.env.incoming.headers.origin ? crossOrigin(context, next) : next()));
  app.route('/', createHealth(store));
  app.route('/', createApi(createAnswer(store, settings), settings));
  app.route('/', createUploads(store, settings));
  app.route('/', createWorkbooks(store, settings));
  // Unknown service paths end here with an envelope. This must follow the endpoints, which it
  // would otherwise hide, and precede the files, whose '*' would take GET requests for them.
  for (const service of ['/api/*', '/sterop/*', '/usercenter/*'])
    app.all(service, (context) => send(context, refuse(notOffered())));
  app.route('/', createPages(store, settings));
  app.route('/', createFiles(settings));
  return app;
}

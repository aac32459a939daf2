import { startServer } from '../server/main.ts';

// Of the developers' page, which alone says where it is.
const server = await startServer();
process.once('SIGTERM', () => server.close().finally(() => process.exit()));

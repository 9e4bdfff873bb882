import { listen } from '../server/http/listen.ts';
import { buildApp } from './build/buildApp.ts';

const port = Number(process.env.PORT ?? 4000);
/** Set by `npm run dev`: requests for the app are proxied to Metro, and nothing is built. */
const bundler = process.env.BUNDLER_URL;

try {
  const { url } = await listen(port, { bundler, phoneOrigin: process.env.TOVU_SERVER_ORIGIN });
  if (!bundler) await buildApp();
  console.log(`Tovu is open at ${url}`);
} catch (error) {
  const taken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(
    taken
      ? `Port ${port} is taken: stop the other program or choose another with PORT=4001 npm start`
      : (error as Error).message,
  );
  process.exit(1);
}

import { listen } from '../server/listen.ts';
import { buildApp } from './buildApp.ts';

const port = Number(process.env.PORT ?? 4000);

try {
  const [{ url }] = await Promise.all([listen(port), buildApp()]);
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

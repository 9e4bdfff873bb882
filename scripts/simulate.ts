import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import type { Outcome, Task } from '../e2e/simulation/worker.ts';
import { buildApp } from './build/buildApp.ts';

// `npm run simulate` lets customers buy at random on both phones' release bundles.
// `npm run simulate -- 42` plays customer 42 again, and tells the whole story.
// `npm run simulate -- --count 1000 --from 5000 --bank` plays others, all with a slow bank.

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    count: { type: 'string', default: '24' },
    from: { type: 'string', default: '1' },
    bank: { type: 'boolean', default: false },
  },
});
const [only] = positionals;
const first = Number(only ?? values.from);
const count = only ? 1 : Number(values.count);
if (!Number.isInteger(first) || !Number.isInteger(count)) {
  console.error('Usage: npm run simulate -- [customer] [--count 24] [--from 1] [--bank]');
  process.exit(2);
}

const waiting = Array.from({ length: count }, (_, index) => first + index);
const outcomes: Outcome[] = [];

function report(outcome: Outcome): void {
  outcomes.push(outcome);
  const { seed, complaints, story } = outcome;
  if (only) console.log(story.join('\n'));
  else if (complaints.length) {
    const command = `npm run simulate -- ${seed}${values.bank ? ' --bank' : ''}`;
    console.log([`\n${command}`, ...complaints].join('\n  '));
  }
}

/** A process that plays one customer after another until none is waiting. */
const startWorker = () =>
  new Promise<void>((resolve, reject) => {
    const env = { ...process.env, TZ: 'America/Sao_Paulo' };
    const worker = fork('e2e/simulation/worker.ts', {
      env,
      // Without a limit, each process keeps gigabytes of former customers' phones before it frees them.
      execArgv: ['--max-old-space-size=768'],
      // The server tells there of each request that it refuses.
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    });
    const playNext = () => {
      const seed = waiting.shift();
      if (seed === undefined) {
        resolve();
        worker.kill();
      } else
        worker.send({ seed, traits: values.bank ? { network: 'slow bank' } : {} } satisfies Task);
    };
    worker.on('message', (outcome: Outcome) => {
      report(outcome);
      playNext();
    });
    worker.on('exit', () => reject(new Error('A worker has crashed')));
    playNext();
  });

await buildApp('android');
await buildApp('ios');
await Promise.all(Array.from({ length: Math.min(count, availableParallelism()) }, startWorker));

const paidCount = outcomes.reduce((sum, outcome) => sum + outcome.paidCount, 0);
const unhappy = outcomes.filter(({ complaints }) => complaints.length > 0);
console.log(
  `\n${count} customers, ${paidCount} orders, ${unhappy.length} customers with a complaint`,
);
process.exitCode = unhappy.length ? 1 : 0;

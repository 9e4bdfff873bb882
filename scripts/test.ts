import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { generateAll } from './generate.ts';

/** All checks, the fastest first. */
const steps: [name: string, command: string][] = [
  ['types', 'tsc --noEmit'],
  ['phone types', 'tsc --noEmit -p tsconfig.native.json'],
  ['lint', 'oxlint --type-aware'],
  ['format', 'oxfmt --check'],
  ['texts', 'node scripts/messages.ts --check'],
  ['units', 'vitest run --project units'],
  ['journeys', 'vitest run --project journeys'],
];

const REPORTS = 'dist/tests';

function run(command: string): boolean {
  const [file = '', ...args] = command.split(' ');
  return spawnSync(file, args, { stdio: 'inherit' }).status === 0;
}

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  testResults: {
    name: string;
    status: string;
    assertionResults: { status: string; fullName: string }[];
  }[];
}

function readReport(name: string): Report {
  try {
    return JSON.parse(readFileSync(`${REPORTS}/${name}.json`, 'utf8'));
  } catch {
    return { numPassedTests: 0, numFailedTests: 0, testResults: [] };
  }
}

/** A file that cannot even be loaded has no tests, so it stands for itself. */
const failuresOf = ({ testResults }: Report) =>
  testResults
    .filter(({ status }) => status === 'failed')
    .flatMap(({ name, assertionResults }) => {
      const file = relative('', name);
      const failed = assertionResults.filter(({ status }) => status === 'failed');
      return failed.length ? failed.map(({ fullName }) => `${file}: ${fullName}`) : [file];
    });

rmSync(REPORTS, { recursive: true, force: true });
mkdirSync(REPORTS, { recursive: true });
await generateAll();

const failedSteps: string[] = [];
const failures: string[] = [];
let passed = 0;
let failed = 0;
for (const [name, command] of steps) {
  console.log(`\n${name}`);
  const isTests = command.startsWith('vitest');
  const report = ` --reporter=default --reporter=json --outputFile.json=${REPORTS}/${name}.json`;
  if (!run(command + (isTests ? report : ''))) failedSteps.push(name);
  if (!isTests) continue;
  const counted = readReport(name);
  passed += counted.numPassedTests;
  failed += counted.numFailedTests;
  failures.push(...failuresOf(counted));
}

if (failedSteps.length)
  console.error(['', `Failed: ${failedSteps.join(', ')}`, ...failures].join('\n'));
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failedSteps.length ? 1 : 0;

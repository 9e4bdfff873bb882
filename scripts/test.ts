import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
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

function count(name: string): { passed: number; failed: number } {
  try {
    const report = JSON.parse(readFileSync(`${REPORTS}/${name}.json`, 'utf8'));
    return { passed: report.numPassedTests, failed: report.numFailedTests };
  } catch {
    return { passed: 0, failed: 0 };
  }
}

rmSync(REPORTS, { recursive: true, force: true });
mkdirSync(REPORTS, { recursive: true });
await generateAll();

const failedSteps: string[] = [];
let passed = 0;
let failed = 0;
for (const [name, command] of steps) {
  console.log(`\n${name}`);
  const isTests = command.startsWith('vitest');
  const report = ` --reporter=default --reporter=json --outputFile.json=${REPORTS}/${name}.json`;
  if (!run(command + (isTests ? report : ''))) failedSteps.push(name);
  if (!isTests) continue;
  const counted = count(name);
  passed += counted.passed;
  failed += counted.failed;
}

if (failedSteps.length) console.error(`\nFailed: ${failedSteps.join(', ')}`);
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failedSteps.length ? 1 : 0;

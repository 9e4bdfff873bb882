// @vitest-environment node
import { spawnSync } from 'node:child_process';
import { expect, it } from 'vitest';

function runNode(args: string[], settings: Record<string, string>) {
  const env = { ...process.env, NODE_NO_WARNINGS: '1', ...settings };
  return spawnSync(process.execPath, args, { encoding: 'utf8', env });
}

it("keys Metro's cache by the build settings, and by no other variable", () => {
  const cacheVersionWith = (settings: Record<string, string>) =>
    runNode(['--print', "require('./metro.config.cjs').cacheVersion"], settings).stdout;
  const version = cacheVersionWith({ TOVU_MERCHANT_NAME: 'A' });
  expect(cacheVersionWith({ TOVU_MERCHANT_NAME: 'B' })).not.toBe(version);
  expect(cacheVersionWith({ TOVU_MERCHANT_NAME: 'A', PORT: '4001' })).toBe(version);
});

it('stops a release build that lacks a server address, with one line', () => {
  const settings = { TOVU_ENV: 'BETA', TOVU_API_URL: 'https://api.example' };
  expect(runNode(['app.config.ts'], settings)).toMatchObject({
    status: 1,
    stderr: 'This build needs TOVU_HUBCONFIG_URL, TOVU_TOGGLE_PROXY_URL.\n',
  });
});

it('stops a build that would accept unsigned updates', () => {
  expect(runNode(['app.config.ts'], { TOVU_UPDATES_URL: 'https://updates.example' })).toMatchObject(
    {
      status: 1,
      stderr: 'This build needs TOVU_UPDATES_CERTIFICATE.\n',
    },
  );
});

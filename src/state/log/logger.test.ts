import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import * as network from '@/platform/device/network';
import { remoteLogs } from '@/platform/services/remoteLogs';
import { Logger, getLoggerConfig, startLogger } from './logger';

const sentLines = () =>
  recordedCalls('remoteLogs')
    .filter(({ operation }) => ['info', 'warn', 'error'].includes(operation))
    .map(({ operation, args }) => `${operation}: ${String(args[0]).split(': ').at(-1)?.trim()}`);

beforeEach(() => {
  vi.useFakeTimers();
  clearRecordedCalls();
});
afterEach(() => {
  vi.useRealTimers();
});

test('remote logging begins once the service has started, and excludes debug lines', async () => {
  const logger = startLogger('PRODUCTION');
  logger.info('too early');
  await vi.runAllTimersAsync();
  logger.setLogLevel('debug');
  logger.debug('for developers');
  logger.info('first');
  logger.setLogLevel('error');
  logger.info('below the level');
  await vi.runAllTimersAsync();
  expect(sentLines()).toEqual(['info: Datadog Init', 'info: first']);
});

test('a service that fails to start does not silence the logger', async () => {
  const consoleError = vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(remoteLogs, 'start').mockRejectedValue(new Error('no token'));
  startLogger('BETA');
  await vi.runAllTimersAsync();
  expect(consoleError).toHaveBeenCalledWith('Datadog init failed with no token');
  expect(sentLines()).toEqual(['info: Datadog Init']);
});

test('warnings and errors are dropped when offline or when reachability is unknown', async () => {
  const reach = vi.spyOn(network, 'fetchNetworkState');
  const logger = new Logger(getLoggerConfig('PRODUCTION'));
  for (const isInternetReachable of [false, null, true]) {
    reach.mockResolvedValueOnce({ isConnected: true, isInternetReachable });
    logger.warn(`reachable ${isInternetReachable}`);
  }
  reach.mockRejectedValueOnce(new Error('no response'));
  logger.error('state unknown');
  await vi.runAllTimersAsync();
  expect(sentLines()).toEqual(['warn: reachable true']);
});

test('a line starts with two stack frames and masks secrets in objects', () => {
  const line = vi.fn<(text: string, level: string) => void>();
  const logger = new Logger({ level: 'debug', output: line });
  const fetchUser = () => logger.info('response', { email: 'ana@example.com', id: 1 });
  const startSession = () => fetchUser();
  const openApp = () => startSession();
  openApp();
  expect(line).toHaveBeenCalledWith(
    'stack openApp => startSession: response {"email":"[hidden]","id":1}',
    'info',
  );
});

test('a line is cut before a response of megabytes reaches the output', () => {
  const line = vi.fn<(text: string, level: string) => void>();
  new Logger({ level: 'debug', output: line }).debug('x'.repeat(5_000_000));
  expect(line.mock.lastCall?.[0]).toMatch(/^stack .{9000,11000}…$/);
});

test('other environments write nowhere', () => {
  const consoleLog = vi.spyOn(console, 'log');
  const logger = startLogger('STAGING');
  logger.enable();
  logger.info('unheard');
  expect(consoleLog).not.toHaveBeenCalled();
});

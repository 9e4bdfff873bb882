import { buildSettings } from '@/platform/buildSettings';
import { fetchNetworkState } from '@/platform/device/network';
import { datadogTransport, initializeDatadog } from './datadog';
import { redactedJson } from './redact';

const LEVELS = { debug: 0, info: 1, warn: 2, error: 3 };
export type LogLevel = keyof typeof LEVELS;

interface LoggerConfig {
  level: LogLevel;
  /** Receives each line; without it the logger writes nothing. */
  output?: (line: string, level: LogLevel) => void;
}

/** In characters. A console needs seconds for a line of a few megabytes, and blocks the app meanwhile. */
const MAX_LINE = 10_000;

const ANSI_COLORS = { debug: 90, info: 94, warn: 93, error: 91 };

function writeToConsole(line: string, level: LogLevel): void {
  // `toLocaleTimeString` would load the locale's date formats in the middle of start-up.
  const time = new Date().toTimeString().slice(0, 'HH:mm:ss'.length);
  // oxlint-disable-next-line no-console -- the development log output
  console.log(`\x1b[${ANSI_COLORS[level]}m${time} | ${level.toUpperCase()} | ${line}\x1b[0m`);
}

function writeToDatadog(line: string, level: LogLevel): void {
  const stamp = new Date().toISOString();
  setTimeout(() => datadogTransport(`${stamp} | ${level.toUpperCase()} | ${line}`, level), 0);
}

export function getLoggerConfig(environment: string): LoggerConfig {
  if (environment === 'DEVELOPMENT') return { level: 'debug', output: writeToConsole };
  if (isRemote(environment)) return { level: 'info', output: writeToDatadog };
  return { level: 'info' };
}

const isRemote = (environment: string) => ['BETA', 'PRODUCTION'].includes(environment);

function stringify(part: unknown): string {
  if (typeof part === 'string') return part;
  if (part instanceof Error) return String(part);
  try {
    return redactedJson(part);
  } catch {
    return String(part);
  }
}

/**
 * Writes diagnostics to the developer's console or to the remote log service. Each line begins with
 * two names of the call stack. Warnings and errors are written only while the internet is reachable.
 */
export class Logger {
  private static instance?: Logger;
  private level: LogLevel;
  private isEnabled = true;
  private readonly output: LoggerConfig['output'];

  constructor({ level, output }: LoggerConfig) {
    this.level = level;
    this.output = output;
  }

  static getInstance(): Logger {
    Logger.instance ??= startLogger(buildSettings.ENV);
    return Logger.instance;
  }

  debug(...parts: unknown[]): void {
    if (this.writes('debug')) this.write('debug', this.getCallerFunctionName(), parts);
  }

  info(...parts: unknown[]): void {
    if (this.writes('info')) this.write('info', this.getCallerFunctionName(), parts);
  }

  warn(...parts: unknown[]): void {
    void this.writeWhenOnline('warn', this.getCallerFunctionName(), parts);
  }

  error(...parts: unknown[]): void {
    void this.writeWhenOnline('error', this.getCallerFunctionName(), parts);
  }

  getLogLevel(): LogLevel {
    return this.level;
  }

  setLogLevel(level: LogLevel): void {
    this.level = level;
  }

  disable(): void {
    this.isEnabled = false;
  }

  enable(): void {
    this.isEnabled = true;
  }

  /** Reads stack frames at fixed depths, so call it only directly from the logging methods. */
  getCallerFunctionName(): string {
    const lines = new Error().stack?.split('\n') ?? [];
    const nameAt = (line: number) => /at (\S+)/.exec(lines[line] ?? '')?.[1] ?? 'Unknown';
    return `${nameAt(5)} => ${nameAt(4)}`;
  }

  private writes(level: LogLevel): boolean {
    return Boolean(this.output) && this.isEnabled && LEVELS[level] >= LEVELS[this.level];
  }

  private write(level: LogLevel, caller: string, parts: unknown[]): void {
    const line = [`stack ${caller}:`, ...parts.map(stringify)].join(' ');
    this.output?.(line.length > MAX_LINE ? `${line.slice(0, MAX_LINE)}…` : line, level);
  }

  private async writeWhenOnline(level: LogLevel, caller: string, parts: unknown[]): Promise<void> {
    const network = await fetchNetworkState().catch(() => undefined);
    if (network?.isInternetReachable && this.writes(level)) this.write(level, caller, parts);
  }
}

/** The remote service loses what is written before it has started, so the logger waits for it. */
export function startLogger(environment: string): Logger {
  const logger = new Logger(getLoggerConfig(environment));
  if (isRemote(environment)) {
    logger.disable();
    void initializeDatadog().then(() => {
      logger.enable();
      logger.info('Datadog Init');
    });
  }
  logger.debug('Logger Created');
  return logger;
}

export const LOG = Logger.getInstance();

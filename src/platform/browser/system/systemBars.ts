import type { StatusBarProps } from 'react-native';
import { subscribeToNetworkState } from '../../device/network';
import { PLAYED_INSETS, PLAYED_OS } from './playedPhone';
import './systemBars.css';

const MINUTE_MS = 60_000;

const MARKUP = `
  <div class="status-bar">
    <time></time>
    <span class="camera"></span>
    <svg viewBox="0 0 66 14" width="66" height="14">
      <g class="signal">
        <path d="M0 9h3v4H0zM5 6.5h3V13H5zM10 3.5h3V13h-3zM15 1h3v12h-3z" />
        <path class="waves"
          d="M23 5.2a9.5 9.5 0 0 1 14 0M25.5 8a6 6 0 0 1 9 0M28.2 10.7a2.6 2.6 0 0 1 3.6 0" />
      </g>
      <rect class="battery" x="42.5" y="1.5" width="20" height="11" rx="3.5" />
      <rect x="44.5" y="3.5" width="14" height="7" rx="1.8" />
      <path d="M64 5v4a2.2 2.2 0 0 0 0-4z" />
    </svg>
  </div>
  <div class="home-bar"></div>`;

const bars = document.createElement('div');

function runClock(clock: HTMLElement): void {
  const now = new Date();
  // Drawn by CSS, so that searching the page for a time finds only the app's texts.
  clock.dataset.time = now.toLocaleTimeString('pt', { timeStyle: 'short' });
  setTimeout(() => runClock(clock), MINUTE_MS - (now.getTime() % MINUTE_MS));
}

/** Lays the played phone's status bar and home bar over the app, and sets the safe-area insets. */
export function showSystemBars(): void {
  if (!PLAYED_INSETS) return;
  const { style } = document.documentElement;
  style.setProperty('--inset-top', `${PLAYED_INSETS.top}px`);
  style.setProperty('--inset-bottom', `${PLAYED_INSETS.bottom}px`);
  bars.classList.add(PLAYED_OS);
  bars.id = 'system-bars';
  bars.ariaHidden = 'true';
  bars.innerHTML = MARKUP;
  document.body.append(bars);
  runClock(bars.querySelector('time') as HTMLElement);
  subscribeToNetworkState(({ isConnected }) => bars.classList.toggle('offline', !isConnected));
}

export function styleStatusBar({ barStyle, hidden = false }: StatusBarProps): void {
  bars.classList.toggle('light', barStyle === 'light-content');
  bars.classList.toggle('hidden', hidden);
}

import { useEffect, useEffectEvent, useState } from 'react';
import { serverNow } from '@/api/client/serverClock';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import type { PixQrCode } from '../../status/paymentRecords';

const MINUTE_MS = 60_000;

interface Countdown {
  /** A whole number of minutes after its start, so that the expiry is rounded only once. */
  endsAt: number;
  now: number;
}

function startCountdown(pixQrData?: PixQrCode): Countdown | undefined {
  if (!pixQrData) return undefined;
  const now = Date.now();
  const leftMs = Date.parse(pixQrData.expires ?? '') - serverNow();
  const minutes = Math.round(leftMs / MINUTE_MS) || 0;
  return { now, endsAt: now + minutes * MINUTE_MS };
}

const minutesLeftOf = ({ endsAt, now }: Countdown) =>
  Math.max(0, Math.ceil((endsAt - now) / MINUTE_MS));

/** Whether the PIX view is open, and the minutes left to pay. The view closes when they reach 0. */
export function usePixView(pixQrData?: PixQrCode) {
  const [isOpen, setIsOpen] = useState(false);
  const [countdown, setCountdown] = useState(() => startCountdown(pixQrData));
  const minutesLeft = countdown ? minutesLeftOf(countdown) : 0;

  // Reads the clock instead of counting ticks: timers stop while the banking app is in front.
  function readClock() {
    if (!countdown || !minutesLeft) return;
    const next = { ...countdown, now: Date.now() };
    setCountdown(next);
    if (!minutesLeftOf(next)) setIsOpen(false);
  }
  useOnAppEntersForeground(readClock);
  const tick = useEffectEvent(readClock);
  useEffect(() => {
    if (!countdown || !minutesLeft) return;
    const nextMinuteAt = countdown.endsAt - (minutesLeft - 1) * MINUTE_MS;
    const timeout = setTimeout(() => tick(), nextMinuteAt - Date.now());
    return () => clearTimeout(timeout);
  }, [countdown, minutesLeft]);

  return {
    isOpen,
    minutesLeft,
    open: () => {
      setCountdown(countdown ?? startCountdown(pixQrData));
      setIsOpen(true);
    },
    close: () => setIsOpen(false),
  };
}

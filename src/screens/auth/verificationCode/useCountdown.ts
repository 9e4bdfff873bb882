import { useEffect, useEffectEvent, useState } from 'react';

/** Counts down the seconds, from mounting and from each `restart`. */
export function useCountdown(totalSeconds: number, onEnd: () => void) {
  const [seconds, setSeconds] = useState(totalSeconds);
  const isRunning = seconds > 0;
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isRunning) {
      end();
      return;
    }
    const timer = setInterval(() => setSeconds((left) => Math.max(left - 1, 0)), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return { seconds, restart: () => setSeconds(totalSeconds) };
}

import { useEffect, useState } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';

const secondsLeft = (seconds: number, startTime: number) =>
  Math.max(0, seconds - Math.floor((Date.now() - startTime) / 1000));

/**
 * The whole seconds left of a countdown, taken from the clock, so that late ticks and a stay in the background don't
 * stretch it. Without a start it begins when it is first shown. `onZero` is called once for each countdown.
 */
export function useCountdown(seconds: number, startTime?: number, onZero?: () => void): number {
  const reportZero = useLatestCallback(() => onZero?.());
  const [left, setLeft] = useState(() => secondsLeft(seconds, startTime ?? Date.now()));
  useEffect(() => {
    const start = startTime ?? Date.now();
    const tick = () => {
      const now = secondsLeft(seconds, start);
      setLeft(now);
      if (now > 0) return;
      clearInterval(timer);
      reportZero();
    };
    const timer = setInterval(tick, 1000);
    tick();
    return () => clearInterval(timer);
  }, [seconds, startTime, reportZero]);
  return left;
}

/** Minutes and seconds with two digits each: "02:05". */
export function formatCountdown(seconds: number): string {
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

import { useEffect, useState } from 'react';
import { focusManager } from '@tanstack/react-query';
import { startOfDay } from '@/ui/dates/dates';

const CHECK_MS = 60_000;

/** The start of the present day, which goes on while the app stays open. */
export function useToday(): number {
  const [today, setToday] = useState(() => startOfDay(Date.now()));
  useEffect(() => {
    const check = () => setToday(startOfDay(Date.now()));
    // Checks regularly, as a timer until midnight would stop while the device sleeps.
    const timer = setInterval(check, CHECK_MS);
    const endFocus = focusManager.subscribe(check);
    return () => {
      clearInterval(timer);
      endFocus();
    };
  }, []);
  return today;
}

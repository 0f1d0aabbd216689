import { useEffect, useRef, useState } from 'react';

/**
 * Counts whole seconds down against a deadline: 60 seconds last 60, also when the timers ran late. `left` is 0
 * before the first start and when the time is over; `onEnd` hears of the latter.
 */
export function useCountdown(onEnd?: () => void) {
  const [deadline, setDeadline] = useState<number | null>(null);
  const [left, setLeft] = useState(0);
  const latestOnEnd = useRef(onEnd);
  useEffect(() => {
    latestOnEnd.current = onEnd;
  });

  useEffect(() => {
    if (deadline === null) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const remaining = deadline - Date.now();
      setLeft(Math.max(0, Math.ceil(remaining / 1000)));
      if (remaining > 0) {
        timer = setTimeout(tick, remaining % 1000 || 1000);
      } else {
        setDeadline(null);
        latestOnEnd.current?.();
      }
    };
    tick();
    return () => clearTimeout(timer);
  }, [deadline]);

  return {
    left,
    /** Starts anew; what is not above 0 starts no wait. */
    start(seconds: number) {
      if (!(seconds > 0)) return;
      setDeadline(Date.now() + seconds * 1000);
      setLeft(Math.ceil(seconds));
    },
    stop() {
      setDeadline(null);
      setLeft(0);
    },
  };
}

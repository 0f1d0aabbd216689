import { useEffect, useRef, useState } from 'react';

/**
 * Counts seconds down against a deadline, so late timers do not lengthen the wait. `left` is 0 before the first
 * start and after the end, when `onEnd` is called.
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
    /** Restarts the countdown; does nothing unless `seconds` is above 0. */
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

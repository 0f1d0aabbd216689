import { useEffect, useRef, useState } from 'react';

/**
 * Counts down the seconds until a deadline, so that late timers don't prolong the wait. `left` is 0 before
 * the first start and after the end. Calls `onEnd` at the end.
 */
export function useCountdown(onEnd?: () => void) {
  const [deadline, setDeadline] = useState<number | null>(null);
  const [secondsLeft, setSecondsLeft] = useState(0);
  const onEndRef = useRef(onEnd);
  useEffect(() => {
    onEndRef.current = onEnd;
  });

  useEffect(() => {
    if (deadline === null) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const remaining = deadline - Date.now();
      setSecondsLeft(Math.max(0, Math.ceil(remaining / 1000)));
      if (remaining > 0) {
        timer = setTimeout(tick, remaining % 1000 || 1000);
      } else {
        setDeadline(null);
        onEndRef.current?.();
      }
    };
    tick();
    return () => clearTimeout(timer);
  }, [deadline]);

  return {
    left: secondsLeft,
    /** Restarts the countdown. Does nothing unless `seconds` is positive. */
    start(seconds: number) {
      if (!(seconds > 0)) return;
      setDeadline(Date.now() + seconds * 1000);
      setSecondsLeft(Math.ceil(seconds));
    },
    stop() {
      setDeadline(null);
      setSecondsLeft(0);
    },
  };
}

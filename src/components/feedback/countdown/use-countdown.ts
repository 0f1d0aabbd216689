import { useEffect, useRef, useState } from 'react';

/**
 * Counts down from the number of seconds passed to `start`, and then calls `onEnd`. Calculates the time left
 * from a deadline, so that delayed timers don't prolong the countdown.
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
      const remainingMs = deadline - Date.now();
      setSecondsLeft(Math.max(0, Math.ceil(remainingMs / 1000)));
      if (remainingMs > 0) {
        timer = setTimeout(tick, remainingMs % 1000 || 1000);
      } else {
        setDeadline(null);
        onEndRef.current?.();
      }
    };
    tick();
    return () => clearTimeout(timer);
  }, [deadline]);

  return {
    /** 0 while no countdown is running. */
    secondsLeft,
    /** Starts or restarts the countdown. Does nothing unless `seconds` is positive. */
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

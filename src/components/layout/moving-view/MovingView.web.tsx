import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import type { MovingViewProps, Pose } from './types';

const look = ({ opacity = 1, x = 0, y = 0, rotation = 0 }: Pose) => ({
  opacity,
  transform: `translate(${x}px, ${y}px) rotate(${rotation}deg)`,
});

/** Uses a browser animation, which stays smooth while the JavaScript thread is busy. */
export function MovingView({ at, from, duration, onEnd, style, ...props }: MovingViewProps) {
  const view = useRef<ViewInstance>(null);
  const last = useRef(from);
  const running = useRef<Animation>(undefined);
  const latest = useRef({ duration, onEnd });
  latest.current = { duration, onEnd };
  const { opacity = 1, x = 0, y = 0, rotation = 0 } = at;

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const end = { opacity, x, y, rotation };
    const before = last.current;
    last.current = end;
    if (!before) return;

    let start = look(before);
    if (running.current?.playState === 'running') {
      const shown = getComputedStyle(element);
      start = { opacity: Number(shown.opacity), transform: shown.transform };
      running.current.cancel();
    }
    const isStill = prefersReducedMotion();
    const time = isStill ? 0 : latest.current.duration;
    if (!isStill) {
      running.current = element.animate?.([start, look(end)], { duration: time, easing: 'ease-in-out' });
    }
    // A timer, because a hidden tab delays the animation's own finish event.
    const timer = setTimeout(() => latest.current.onEnd?.(), time);
    return () => clearTimeout(timer);
  }, [opacity, x, y, rotation]);

  return <View ref={view} {...props} style={[style, look(at)]} />;
}

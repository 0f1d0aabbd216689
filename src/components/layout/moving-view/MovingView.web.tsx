import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { useLatest } from '@/platform/use-latest';
import type { MovingViewProps, Pose } from './types';

const toStyle = ({ opacity = 1, x = 0, y = 0, rotation = 0 }: Pose) => ({
  opacity,
  transform: `translate(${x}px, ${y}px) rotate(${rotation}deg)`,
});

/** Animates a view with the Web Animations API, so that it moves smoothly while the main thread is busy. */
export function MovingView({ pose, initialPose, duration, delay, onEnd, style, ...props }: MovingViewProps) {
  const viewRef = useRef<ViewInstance>(null);
  const previousPoseRef = useRef(initialPose);
  const animationRef = useRef<Animation>(undefined);
  const optionsRef = useLatest({ duration, delay, onEnd });
  const { opacity = 1, x = 0, y = 0, rotation = 0 } = pose;

  useLayoutEffect(() => {
    const element = viewRef.current as unknown as HTMLElement;
    const targetPose = { opacity, x, y, rotation };
    const previousPose = previousPoseRef.current;
    previousPoseRef.current = targetPose;
    if (!previousPose) return;

    let startPose = toStyle(previousPose);
    if (animationRef.current?.playState === 'running') {
      const computedStyle = getComputedStyle(element);
      startPose = { opacity: Number(computedStyle.opacity), transform: computedStyle.transform };
      animationRef.current.cancel();
    }
    const effectiveDuration = prefersReducedMotion() ? 0 : optionsRef.current.duration;
    const effectiveDelay = optionsRef.current.delay ?? 0;
    if (effectiveDuration || effectiveDelay) {
      animationRef.current = element.animate?.([startPose, toStyle(targetPose)], {
        duration: effectiveDuration,
        delay: effectiveDelay,
        // Keep the start pose during the delay.
        fill: 'backwards',
        easing: 'ease-in-out',
      });
    }
    // Use a timer, because browsers delay the animation's `finish` event in hidden tabs.
    const timer = setTimeout(() => optionsRef.current.onEnd?.(), effectiveDelay + effectiveDuration);
    return () => clearTimeout(timer);
  }, [opacity, x, y, rotation]);

  return <View ref={viewRef} {...props} style={[style, toStyle(pose)]} />;
}

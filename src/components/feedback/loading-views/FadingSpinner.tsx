import { useLayoutEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { MovingView } from '@/components/layout/moving-view';
import { t } from '@/core/locale';
import { isRecent } from '@/helpers/utils';
import styles from './styles';

const SPINNER_DELAY = 200;
const FADE_DURATION = 500;

/** When the last spinner was removed, and when its loading started. */
let removedSpinner = { loadingStart: 0, removedAt: 0 };

/**
 * Fades in after a delay. If the spinner directly replaces another spinner, it continues that spinner's fade.
 * This happens on most pages, because their code and their data have separate loading views.
 */
export function FadingSpinner({ color }: { color?: string }) {
  const [elapsedTime, setElapsedTime] = useState<number>();
  // Use a layout effect, because React runs it after removing the previous spinner and before drawing.
  useLayoutEffect(() => {
    const now = Date.now();
    const loadingStart = isRecent(removedSpinner.removedAt, 100) ? removedSpinner.loadingStart : now;
    setElapsedTime(now - loadingStart);
    return () => {
      removedSpinner = { loadingStart, removedAt: Date.now() };
    };
  }, []);
  if (elapsedTime === undefined) return null;
  const remainingDelay = Math.max(0, SPINNER_DELAY - elapsedTime);
  const initialOpacity = Math.min(Math.max(0, (elapsedTime - SPINNER_DELAY) / FADE_DURATION), 1);
  return (
    <MovingView
      initialPose={{ opacity: initialOpacity }}
      pose={{ opacity: 1 }}
      delay={remainingDelay}
      duration={FADE_DURATION}
    >
      <ActivityIndicator
        size="large"
        color={color}
        accessibilityLabel={t('ui.accessibility.loading')}
        style={styles().indicator}
      />
    </MovingView>
  );
}

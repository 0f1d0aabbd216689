import { useState } from 'react';
import { MovingView } from '@/components/layout/moving-view';
import { useAppSelector } from '@/core/store';
import { AppLoadingView } from './AppLoadingView';
import styles from './styles';

/**
 * Covers the first screen with a copy of the splash image that fades out, so that the screen doesn't appear
 * abruptly.
 */
export function FadingSplash() {
  const isLoading = useAppSelector(
    ({ app }) => !app.currentRoute || app.currentRoute.routeName === 'AppLoading',
  );
  const [isHidden, setHidden] = useState(false);
  if (isLoading && isHidden) setHidden(false);
  if (isHidden) return null;
  return (
    <MovingView
      pose={{ opacity: isLoading ? 1 : 0 }}
      duration={200}
      onEnd={() => setHidden(!isLoading)}
      pointerEvents="none"
      aria-hidden
      style={styles().fill}
    >
      <AppLoadingView />
    </MovingView>
  );
}

import { useState } from 'react';
import { MovingView } from '@/components/layout/moving-view';
import { useAppSelector } from '@/core/store';
import { AppLoadingView } from './AppLoadingView';
import styles from './styles';

/** A copy of the splash that fades out over the first screen, to avoid a hard cut. */
export function FadingSplash() {
  const isDown = useAppSelector(
    ({ app }) => !app.currentRoute || app.currentRoute.routeName === 'AppLoading',
  );
  const [isAway, setAway] = useState(false);
  if (isDown && isAway) setAway(false);
  if (isAway) return null;
  return (
    <MovingView
      at={{ opacity: isDown ? 1 : 0 }}
      duration={200}
      onEnd={() => setAway(!isDown)}
      pointerEvents="none"
      aria-hidden
      style={styles().fill}
    >
      <AppLoadingView />
    </MovingView>
  );
}

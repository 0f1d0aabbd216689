import { useCallback, useEffect } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { connectivity } from '@/platform/connectivity';
import { AppLoadingView } from './AppLoadingView';
import { openApplication } from './open-application';

/**
 * Runs the start-up sequence whenever it gains focus: at launch, after a sign-out, or when the offline screen
 * closes.
 */
export function AppLoadingScreen() {
  const { navigate } = useNavigator();
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      void openApplication(navigate, () => isInFront);
      return () => {
        isInFront = false;
      };
    }, [navigate]),
  );
  // Closes the offline screen above it when the connection returns.
  useEffect(() => connectivity.onChange((connected) => connected && navigate('AppLoading')), [navigate]);
  return <AppLoadingView />;
}

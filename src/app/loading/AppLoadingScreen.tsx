import { useCallback, useEffect } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { connectivity } from '@/platform/connectivity';
import { AppLoadingView } from './AppLoadingView';
import { openApplication } from './open-application';

/**
 * Runs the start-up sequence whenever the screen gains focus: on launch, after a sign-out, and when the
 * offline screen closes.
 */
export function AppLoadingScreen() {
  const { navigate } = useNavigator();
  useFocusEffect(
    useCallback(() => {
      let isFocused = true;
      void openApplication(navigate, () => isFocused);
      return () => {
        isFocused = false;
      };
    }, [navigate]),
  );
  // When the connection returns, navigate to this screen again to close the offline screen above it.
  useEffect(() => connectivity.onChange((isConnected) => isConnected && navigate('AppLoading')), [navigate]);
  return <AppLoadingView />;
}

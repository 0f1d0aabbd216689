import { useCallback, useEffect } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { connectivity } from '@/platform/connectivity';
import { AppLoadingView } from './AppLoadingView';
import { openApplication } from './open-application';

/** Starts the application, again whenever it comes to the front: after a sign-out, or when a notice has gone. */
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
  // Back from beneath the notice of the lost connection.
  useEffect(() => connectivity.onChange((connected) => connected && navigate('AppLoading')), [navigate]);
  return <AppLoadingView />;
}

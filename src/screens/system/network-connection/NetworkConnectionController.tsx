import { useEffect, useState } from 'react';
import { useNavigator } from '@/core/navigator';
import { connectivity } from '@/platform/connectivity';
import { restart } from '@/platform/restart';
import { NetworkConnectionView } from './NetworkConnectionView';

/**
 * Closes itself when the connection returns. During launch, the loading screen closes this screen instead.
 */
export function NetworkConnectionController({ appReady }: { appReady: boolean }) {
  const { back } = useNavigator();
  const [wasAppReady] = useState(appReady);
  useEffect(() => {
    if (!wasAppReady) return;
    return connectivity.onChange((connected) => connected && back());
  }, [wasAppReady, back]);

  return <NetworkConnectionView onReload={restart} />;
}

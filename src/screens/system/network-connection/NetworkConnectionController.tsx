import { useEffect, useState } from 'react';
import { useNavigator } from '@/core/navigator';
import { connectivity } from '@/platform/connectivity';
import { restart } from '@/platform/restart';
import { NetworkConnectionView } from './NetworkConnectionView';

/** Closes when the connection returns. During start-up the loading screen does that instead. */
export function NetworkConnectionController({ appReady }: { appReady: boolean }) {
  const { back } = useNavigator();
  const [wasReady] = useState(appReady);
  useEffect(() => {
    if (!wasReady) return;
    return connectivity.onChange((connected) => connected && back());
  }, [wasReady, back]);

  return <NetworkConnectionView onReload={restart} />;
}

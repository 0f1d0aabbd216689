import { useEffect, useState } from 'react';
import { useNavigator } from '@/core/navigator';
import { connectivity } from '@/platform/connectivity';
import { restart } from '@/platform/restart';
import { NetworkConnectionView } from './NetworkConnectionView';

/** Goes when the connection is back. At the start there is nothing to return to: then only a restart helps. */
export function NetworkConnectionController({ appReady }: { appReady: boolean }) {
  const { back } = useNavigator();
  const [wasReady] = useState(appReady);
  useEffect(() => {
    if (!wasReady) return;
    return connectivity.onChange((connected) => connected && back());
  }, [wasReady, back]);

  return <NetworkConnectionView onReload={restart} />;
}

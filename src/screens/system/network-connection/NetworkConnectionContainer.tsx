/*
 * Reads from the store whether the app is ready and passes it to the controller.
 */
import { useAppSelector } from '@/core/store';
import { NetworkConnectionController } from './NetworkConnectionController';

export function NetworkConnectionContainer() {
  const appReady = useAppSelector(({ app }) => app.ready);
  return <NetworkConnectionController appReady={appReady} />;
}

import { useRouteParams } from '@/core/navigator';
import { NfcScanController } from './NfcScanController';

export function NfcScanContainer() {
  const { orderMethod } = useRouteParams<'NfcScan'>();
  return <NfcScanController orderMethodCode={orderMethod?.code ?? 'dineIn'} />;
}

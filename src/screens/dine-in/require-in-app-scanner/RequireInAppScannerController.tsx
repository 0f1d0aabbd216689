import { useEffect } from 'react';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { navigator as appNavigator, useNavigator } from '@/core/navigator';

/** Replaces this screen with a dialog that asks the customer to scan the table's QR code in the app. */
export function RequireInAppScannerController() {
  const navigator = useNavigator();
  useEffect(() => {
    navigator.replace('ModalDialog', {
      key: 'requireInAppScanner',
      onContinue: () => appNavigator.navigate('CameraModal'),
    });
  }, [navigator]);
  return <OpenTableView />;
}

import { useEffect } from 'react';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { navigator as appNavigator, useNavigator } from '@/core/navigator';

/** Replaces itself with a dialog that asks for the table's code to be scanned in the application. */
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

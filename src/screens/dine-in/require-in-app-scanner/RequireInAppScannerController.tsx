import { useEffect } from 'react';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { navigator as appNavigator, useNavigator } from '@/core/navigator';

/** Gives way to a dialog that asks to scan the table's code with the application's own camera. */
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

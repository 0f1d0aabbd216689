import { useEffect, useState } from 'react';
import { usePageTitle } from '@/components/hooks/page-title';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { links } from '@/platform/links';
import { requestCamera } from '@/platform/scanner';
import type { ScannedCode } from '@/platform/scanner/types';
import { CameraView } from './CameraView';
import { type ScanOptions, useScanHandler } from './use-scan-handler';

export function CameraController(scanOptions: ScanOptions) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  usePageTitle(t('screens.camera.title'));
  const { loading, handleScannedResult } = useScanHandler(scanOptions);
  const [hasCameraAccess, setCameraAccess] = useState<boolean>();
  const [scanned, setScanned] = useState(false);
  useEffect(() => navigator.onFocus(() => void requestCamera().then(setCameraAccess)), [navigator]);

  function onCodeScanned({ type, data }: ScannedCode) {
    setScanned(true);
    logger.debug(`Bar code with type ${type} has been scanned!`);
    handleScannedResult(data);
  }

  const onPressDismiss = navigator.back;
  if (hasCameraAccess === undefined || loading) return <CameraView status="loading" />;
  if (!hasCameraAccess)
    return (
      <CameraView status="refused" onPressDismiss={onPressDismiss} onPressSettings={links.openSettings} />
    );
  return (
    <CameraView
      status="ready"
      isActive={isFocused}
      scanned={scanned}
      onCodeScanned={onCodeScanned}
      onPressResetScan={() => setScanned(false)}
      onPressDismiss={onPressDismiss}
    />
  );
}

/*
 * Chooses between the loading, refused and ready states of the camera view and passes scanned text
 * to the scan handler. Camera access is requested on focus, and once more after a visit to the
 * settings. A scan sets `scanned`, which pauses scanning until the customer resets it.
 */
import { useEffect, useRef, useState } from 'react';
import { usePageTitle } from '@/components/hooks/page-title';
import { useOnForeground } from '@/components/hooks/use-foreground';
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
  // `undefined` means that there is no answer yet, which shows the spinner rather than the
  // refusal.
  const [hasCameraAccess, setCameraAccess] = useState<boolean>();
  const [scanned, setScanned] = useState(false);
  useEffect(() => navigator.onFocus(() => void requestCamera().then(setCameraAccess)), [navigator]);

  // Request access again after a visit to the settings. Don't do this on every return to the app. Closing
  // Android's permission prompt counts as a return too, so the prompt would reopen after a denial.
  const hasOpenedSettingsRef = useRef(false);
  useOnForeground(() => {
    if (hasOpenedSettingsRef.current) void requestCamera().then(setCameraAccess);
    // Cleared on each return, so one visit to the settings leads to one extra request.
    hasOpenedSettingsRef.current = false;
  });
  function onPressSettings() {
    // Set this before leaving the app, because the foreground handler reads it on the way back.
    hasOpenedSettingsRef.current = true;
    void links.openSettings();
  }

  function onCodeScanned({ type, data }: ScannedCode) {
    // Pause before handling the text, so that a code still in view isn't handled twice.
    setScanned(true);
    // Log the type but not the text, which can name a table or a receipt.
    logger.debug(`Bar code with type ${type} has been scanned!`);
    handleScannedResult(data);
  }

  const onPressDismiss = navigator.back;
  // Handling a scan also swaps the camera for the spinner. `scanned` lives in this component, so
  // it outlasts the swap and the reset button is there if the camera comes back.
  if (hasCameraAccess === undefined || loading) return <CameraView status="loading" />;
  if (!hasCameraAccess)
    return <CameraView status="refused" onPressDismiss={onPressDismiss} onPressSettings={onPressSettings} />;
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

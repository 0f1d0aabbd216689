/*
 * Draws one of three screens, chosen by `status`: a spinner, a card about refused camera access,
 * or the live scanner under its mask and controls. It keeps no state of its own; the controller
 * decides the status and handles the callbacks.
 */
import { View } from 'react-native';
import { LoadingOverlay } from '@/components/feedback/loading-views';
import { CameraViewMask } from '@/components/media/camera-mask/CameraViewMask';
import { getViewfinderFrame } from '@/components/media/camera-mask/viewfinder-frame';
import { DialogCard } from '@/components/overlays/dialog-card';
import { t } from '@/core/locale';
import { ScannerPreview } from '@/platform/scanner';
import type { ScannedCode } from '@/platform/scanner/types';
import { StatusBar } from '@/platform/system-bars';
import { useWindow } from '@/platform/window';
import { CameraViewOverlay } from './CameraViewOverlay';
import styles from './styles';

/**
 * Ties the callbacks to the status that uses them, so the compiler rejects a 'ready' view without
 * a scan handler.
 */
export type CameraViewProps =
  | { status: 'loading' }
  | { status: 'refused'; onPressDismiss: () => void; onPressSettings: () => void }
  | {
      status: 'ready';
      /**
       * Whether the screen has focus. Without it, the preview is told to be inactive and the light
       * status bar is removed.
       */
      isActive: boolean;
      /** Whether a code has been scanned. Scanning then pauses until the customer taps the reset button. */
      scanned: boolean;
      /**
       * Withheld from the preview while `scanned` is true, which is how scanning pauses.
       */
      onCodeScanned: (code: ScannedCode) => void;
      onPressResetScan: () => void;
      onPressDismiss: () => void;
    };

export function CameraView(props: CameraViewProps) {
  // Hooks have to run on every render, so this stays above the early returns. The field for typing
  // a code sits 24 below the viewfinder: with `top` 200 and `side` 260, it starts at 484.
  const { top, side } = getViewfinderFrame(useWindow());
  if (props.status === 'loading') return <LoadingOverlay loading />;
  if (props.status === 'refused') return <CameraViewNoAccess {...props} />;
  return (
    <View style={styles().screen}>
      {props.isActive && <StatusBar style="light" />}
      <ScannerPreview
        isActive={props.isActive}
        onCode={props.scanned ? undefined : props.onCodeScanned}
        field={{ label: t('screens.camera.typeCode'), top: top + side + 24 }}
      >
        <CameraViewMask />
        <CameraViewOverlay {...props} />
      </ScannerPreview>
    </View>
  );
}

/**
 * Offers two ways on: dismiss the screen or open the app's settings. The card hands back the
 * pressed button, whose own `onPress` then runs.
 */
function CameraViewNoAccess({
  onPressDismiss,
  onPressSettings,
}: Extract<CameraViewProps, { status: 'refused' }>) {
  // Shared start of the translation keys, as in 'screens.camera.noCameraAccess.alert.title'.
  const keyPrefix = 'screens.camera.noCameraAccess.alert';
  return (
    <DialogCard
      title={t(`${keyPrefix}.title`)}
      text={t(`${keyPrefix}.description`)}
      buttons={[
        { text: t(`${keyPrefix}.button.cancel`), onPress: onPressDismiss, outlined: true },
        { text: t(`${keyPrefix}.button.appSettings`), onPress: onPressSettings },
      ]}
      onPressButton={({ onPress }) => onPress?.()}
    />
  );
}

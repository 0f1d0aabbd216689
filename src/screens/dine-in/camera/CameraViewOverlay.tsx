/*
 * Draws the controls over the camera picture: a header with the close button and title, a hint
 * and, after a scan, a reset button over the viewfinder. The component holds no state; the parent
 * says whether a code has been scanned and reacts to the taps.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { getViewfinderFrame } from '@/components/media/camera-mask/viewfinder-frame';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles from './styles';

interface CameraViewOverlayProps {
  /**
   * While this is true, the reset button is shown and the parent ignores further codes.
   */
  scanned: boolean;
  /**
   * Has to set `scanned` back to false, or scanning stays paused.
   */
  onPressResetScan: () => void;
  onPressDismiss: () => void;
}

export function CameraViewOverlay({ scanned, onPressResetScan, onPressDismiss }: CameraViewOverlayProps) {
  // The insets pad the overlay, which keeps the header and the hint clear of notches and system
  // bars. The rest describes the window for the frame calculation.
  const { insets, ...window } = useWindow();
  // Comes from the same function that places the field in CameraView, so both follow one
  // viewfinder. The frame is square, hence `side` is both the width and the height of the reset
  // button.
  const { side, left, top } = getViewfinderFrame(window);
  return (
    <View style={[styles().overlay, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View style={styles().header}>
        <View style={styles().headerSide}>
          <PressableView
            role="button"
            activeOpacity={0.5}
            onPress={onPressDismiss}
            style={styles().closeButton}
          >
            <Text limitsFontScale numberOfLines={1} style={styles().closeButtonText}>
              {t('screens.camera.button.close')}
            </Text>
          </PressableView>
        </View>
        <Text limitsFontScale role="heading" aria-level={1} style={styles().title}>
          {t('screens.camera.title')}
        </Text>
      </View>
      {scanned && (
        <PressableView
          role="button"
          activeOpacity={0.8}
          onPress={onPressResetScan}
          style={[styles().resetButton, { left, top, width: side, height: side }]}
        >
          <Text style={styles().resetButtonText}>{t('screens.camera.button.reset')}</Text>
        </PressableView>
      )}
      <View style={styles().hintArea}>
        <Text style={styles().hint}>{t('screens.camera.message')}</Text>
      </View>
    </View>
  );
}

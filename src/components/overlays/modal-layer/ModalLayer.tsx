import { useEffect, useRef } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PortalHost } from '@/components/overlays/portal-view';
import { pressBack } from '@/platform/back';
import { device } from '@/platform/device';
import { WithInsets } from '@/platform/window';
import type { ModalLayerProps } from './types';
import { useBackKey } from './use-back-key';

/** A layer above the screens, with everything that a modal layer needs on each platform. */
export function ModalLayer({
  visible,
  isClosing = false,
  label,
  role = 'dialog',
  animation = 'none',
  onBack,
  onPressOutside,
  onShow,
  onHidden,
  children,
}: ModalLayerProps) {
  useBackKey(visible && !isClosing, onBack);
  const stage = useRef<'hidden' | 'opening' | 'shown'>('hidden');

  const reportShown = () => {
    if (stage.current !== 'opening') return;
    stage.current = 'shown';
    onShow?.();
  };
  const reportHidden = () => {
    if (stage.current === 'hidden') return;
    stage.current = 'hidden';
    onHidden?.();
  };
  const latestReport = useRef(reportHidden);
  latestReport.current = reportHidden;
  useEffect(() => {
    if (visible) stage.current = 'opening';
    // Only iOS tells when the layer has gone; elsewhere it goes at once.
    else if (device.os !== 'ios') latestReport.current();
  }, [visible]);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={animation}
      onShow={reportShown}
      onDismiss={reportHidden}
      // Android gives the back key to the open modal alone.
      onRequestClose={pressBack}
    >
      <GestureHandlerRootView style={styles.fill}>
        <View
          role={role}
          aria-label={label}
          accessibilityViewIsModal
          onAccessibilityEscape={onBack}
          style={styles.fill}
        >
          <Pressable accessible={false} onPress={onPressOutside} style={StyleSheet.absoluteFill} />
          <View pointerEvents="box-none" style={styles.fill}>
            <WithInsets>{children}</WithInsets>
          </View>
          {!isClosing && <PortalHost name="appToast" />}
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

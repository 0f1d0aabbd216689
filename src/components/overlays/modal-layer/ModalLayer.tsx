import { useEffect, useLayoutEffect, useRef } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PortalHost } from '@/components/overlays/portal-view';
import { isRecent } from '@/helpers/utils';
import { pressBack } from '@/platform/back';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { InsetsProvider } from '@/platform/window';
import { PresenterContext } from './layer-queue';
import type { ModalLayerProps } from './types';
import { useBackKey } from './use-back-key';
import { useIsScreenFocused } from './use-is-screen-focused';
import { usePresentation } from './use-presentation';

const DOUBLE_TAP_DURATION = 400;

/**
 * A modal layer above the screens. It hides and unmounts its children while its screen is not focused or a
 * newer sibling layer is open. Keep state that has to survive this in the parent.
 */
export function ModalLayer({
  visible,
  isClosing = false,
  label,
  role = 'dialog',
  animation = 'none',
  onSheetBack: onBack,
  onPressOutside,
  onShow,
  onHidden,
  children,
}: ModalLayerProps) {
  const isFocused = useIsScreenFocused();
  const { stage, attempt, presenter, handleShown, handleDismissed } = usePresentation(
    visible && isFocused,
    animation !== 'none',
  );
  const isPresented = stage === 'presenting' || stage === 'shown';
  useBackKey(visible && isFocused && !isClosing, onBack);

  // Call `onShow` and `onHidden` only once per opening, and not when the layer hides temporarily for another
  // screen or layer.
  const openingStateRef = useRef<'none' | 'begun' | 'reported'>('none');
  useEffect(() => {
    if (visible && !isClosing && openingStateRef.current === 'none') openingStateRef.current = 'begun';
    if (visible && stage === 'shown' && openingStateRef.current === 'begun') {
      openingStateRef.current = 'reported';
      onShow?.();
    } else if ((!visible || isClosing) && stage === 'away' && openingStateRef.current !== 'none') {
      openingStateRef.current = 'none';
      onHidden?.();
    }
  });

  const presentedAtRef = useRef(0);
  useLayoutEffect(() => {
    if (isPresented) presentedAtRef.current = Date.now();
  }, [isPresented]);

  return (
    <Modal
      key={attempt}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isPresented}
      animationType={prefersReducedMotion() ? 'none' : animation}
      onShow={handleShown}
      onDismiss={handleDismissed}
      // On Android, only the open modal receives the back key. Forward it to the app's back key handlers.
      onRequestClose={() => void pressBack()}
    >
      <GestureHandlerRootView style={styles.fill}>
        <View
          role={role}
          aria-label={label}
          accessibilityViewIsModal
          onAccessibilityEscape={onBack}
          // Ignore the second tap of a double tap on the control that opened the layer. That tap would
          // otherwise close the layer or press something in it.
          onStartShouldSetResponderCapture={() => isRecent(presentedAtRef.current, DOUBLE_TAP_DURATION)}
          style={styles.fill}
        >
          {/* TalkBack stops at every clickable view. `tabIndex={-1}` makes TalkBack skip this view. */}
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={onPressOutside}
            style={StyleSheet.absoluteFill}
          />
          <View pointerEvents="box-none" style={styles.fill}>
            <PresenterContext value={presenter}>
              <InsetsProvider>{children}</InsetsProvider>
            </PresenterContext>
          </View>
          {!isClosing && <PortalHost name="appToast" />}
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

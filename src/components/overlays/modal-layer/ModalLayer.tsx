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

const DOUBLE_TAP = 400;

/**
 * A layer above the screens. It hides while its screen is not focused or a newer sibling layer is open. Its
 * children are unmounted meanwhile, so state that must survive belongs in the parent.
 */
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
  const isInFront = useIsScreenFocused();
  const { stage, attempt, presenter, shown, dismissed } = usePresentation(
    visible && isInFront,
    animation !== 'none',
  );
  const isPresented = stage === 'presenting' || stage === 'shown';
  useBackKey(visible && isInFront && !isClosing, onBack);

  // Hiding for another screen or layer calls neither `onHidden` nor `onShow` again.
  const showing = useRef<'none' | 'begun' | 'reported'>('none');
  useEffect(() => {
    if (visible && !isClosing && showing.current === 'none') showing.current = 'begun';
    if (visible && stage === 'shown' && showing.current === 'begun') {
      showing.current = 'reported';
      onShow?.();
    } else if ((!visible || isClosing) && stage === 'away' && showing.current !== 'none') {
      showing.current = 'none';
      onHidden?.();
    }
  });

  const presentedAt = useRef(0);
  useLayoutEffect(() => {
    if (isPresented) presentedAt.current = Date.now();
  }, [isPresented]);

  return (
    <Modal
      key={attempt}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isPresented}
      animationType={prefersReducedMotion() ? 'none' : animation}
      onShow={shown}
      onDismiss={dismissed}
      // Android sends the back key only to the open modal.
      onRequestClose={() => void pressBack()}
    >
      <GestureHandlerRootView style={styles.fill}>
        <View
          role={role}
          aria-label={label}
          accessibilityViewIsModal
          onAccessibilityEscape={onBack}
          // The second tap of two was meant for what opened the layer. It must neither close it nor choose something in it.
          onStartShouldSetResponderCapture={() => isRecent(presentedAt.current, DOUBLE_TAP)}
          style={styles.fill}
        >
          {/* TalkBack stops at whatever is clickable, unless it is out of the focus order. */}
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

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { device } from '@/platform/device';
import { InsetsProvider, useWindow } from '@/platform/window';

const KEPT = { bottom: 0 };

/**
 * Keeps a page of another site clear of the system's buttons, and on Android of the keyboard: only the web views of iPhones
 * and of current Android versions make room for it by themselves.
 */
export function WebPageSafeArea({ children }: { children: ReactNode }) {
  const { bottom } = useWindow().insets;
  return (
    // A view of its own, because the one inside sets its lower padding itself.
    <View style={[styles.fill, { paddingBottom: bottom }]}>
      <KeyboardAwareView enabled={device.os === 'android'} style={styles.fill}>
        <InsetsProvider insets={KEPT}>{children}</InsetsProvider>
      </KeyboardAwareView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

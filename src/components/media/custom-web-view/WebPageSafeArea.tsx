import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { device } from '@/platform/device';
import { InsetsProvider, useWindow } from '@/platform/window';

const NO_BOTTOM_INSET = { bottom: 0 };

/**
 * Keeps third-party pages clear of the system buttons and, on Android, of the keyboard. iOS web views make
 * room for the keyboard themselves, but older Android web views don't.
 */
export function WebPageSafeArea({ children }: { children: ReactNode }) {
  const { bottom } = useWindow().insets;
  return (
    // Use a separate view for this padding, because `KeyboardAwareView` sets its own bottom padding.
    <View style={[styles.fill, { paddingBottom: bottom }]}>
      <KeyboardAwareView enabled={device.os === 'android'} style={styles.fill}>
        <InsetsProvider insets={NO_BOTTOM_INSET}>{children}</InsetsProvider>
      </KeyboardAwareView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

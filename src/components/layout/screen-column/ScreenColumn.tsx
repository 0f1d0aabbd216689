import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';

/** Keeps the app in a phone-sized column in the middle of a wide browser window. */
export function ScreenColumn({ children }: { children: ReactNode }) {
  const { width } = useWindow();
  return (
    <View style={styles.backdrop}>
      <View style={[styles.column, device.os === 'web' && styles.clipped, { width }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', backgroundColor: '#e7e7ea' },
  // Clips screens at the column's edges while they slide in or out.
  column: { flex: 1, overflow: 'hidden', backgroundColor: '#ffffff' },
  // Use `clip` in browsers, because `hidden` still allows programmatic scrolling. The browser would scroll
  // the column sideways when a screen receives the focus while it slides in.
  clipped: { overflow: 'clip' } as object,
});

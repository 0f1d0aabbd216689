import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';

/** Keeps the application in a phone-wide column in the middle of a wide browser window. */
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
  // Clips screens that slide in or out.
  column: { flex: 1, overflow: 'hidden', backgroundColor: '#ffffff' },
  // A page that takes the focus while it slides in would otherwise scroll the column.
  clipped: { overflow: 'clip' } as object,
});

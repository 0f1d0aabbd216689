import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import styles from './styles';

const SHADOW_COLORS = ['#00000022', '#00000000'] as const;

/** The area of the category tabs. Its shadow separates the tabs from the products that scroll below them. */
export const MenuFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles().container}>
    {children}
    <LinearGradient colors={SHADOW_COLORS} pointerEvents="none" style={styles().shadow} />
  </View>
);

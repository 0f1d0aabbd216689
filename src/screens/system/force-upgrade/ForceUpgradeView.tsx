/*
 * Draws a centred box with an optional description and an optional upgrade button, and keeps no
 * state. A null, missing or empty description renders no text, and the status bar gets the
 * screen's own background colour so that the two match.
 */
import { View } from 'react-native';
import { ForceUpgradeButton } from '@/components/buttons/force-upgrade-button';
import { ContrastStatusBar } from '@/components/layout/ContrastStatusBar';
import { Text } from '@/components/layout/text';
import styles from './styles';

interface ForceUpgradeViewProps {
  description?: string | null;
  /** Omit this to hide the upgrade button. */
  onButtonPress?: () => void;
}

export function ForceUpgradeView({ description, onButtonPress }: ForceUpgradeViewProps) {
  return (
    <View style={styles().screen}>
      <ContrastStatusBar background={styles().screen.backgroundColor} />
      <View style={styles().box}>
        {description ? <Text style={styles().description}>{description}</Text> : null}
        {onButtonPress && <ForceUpgradeButton onPress={onButtonPress} />}
      </View>
    </View>
  );
}

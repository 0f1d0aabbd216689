import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

interface SampleProps {
  /** The caption, which says what the sample demonstrates. */
  name: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** Shows one or more components below a caption. */
export function Sample({ name, style, testID, children }: SampleProps) {
  return (
    <View testID={testID} style={styles().sample}>
      <Text style={styles().sampleName}>{name}</Text>
      <View style={style}>{children}</View>
    </View>
  );
}

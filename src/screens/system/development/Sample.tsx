import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

interface SampleProps {
  /** What is special about it. */
  name: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** One component in one state, under its name. */
export function Sample({ name, style, testID, children }: SampleProps) {
  return (
    <View testID={testID} style={styles().sample}>
      <Text style={styles().sampleName}>{name}</Text>
      <View style={style}>{children}</View>
    </View>
  );
}

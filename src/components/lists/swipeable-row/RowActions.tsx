import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import styles from './styles';
import type { RowAction } from './types';

export function RowActions({ actions, onClose }: { actions: readonly RowAction[]; onClose: () => void }) {
  return actions.map(({ text, onPress }) => (
    <PressableView
      key={text}
      role="button"
      onPress={() => {
        onClose();
        onPress?.();
      }}
      activeOpacity={0.8}
      style={styles().action}
    >
      <Text limitsFontScale numberOfLines={2} style={styles().text}>
        {text}
      </Text>
    </PressableView>
  ));
}

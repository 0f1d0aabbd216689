import { View } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import styles from './styles';

type ListButtonProps = Pick<PressableViewProps, 'onPress'> & { text?: string };

export function FilterButton({ onPress, text, numFilters = 0 }: ListButtonProps & { numFilters?: number }) {
  return (
    <PressableView role="button" onPress={onPress} activeOpacity={0.5} style={styles().toolbarButton}>
      <View style={styles().row}>
        <Text limitsFontScale style={styles().text}>
          {text || t('ui.filterButton.text')}
        </Text>
        {numFilters > 0 && <View style={styles().filterBadge} />}
      </View>
    </PressableView>
  );
}

export function SortByButton({ onPress, text }: ListButtonProps) {
  return (
    <PressableView role="button" onPress={onPress} activeOpacity={0.5} style={styles().toolbarButton}>
      <View style={styles().row}>
        <Text limitsFontScale style={styles().text}>
          {text || t('ui.filterSortBy.text')}
        </Text>
        <View style={styles().iconBox}>
          <Icon name="IconDropdownArrow" style={styles().icon} />
        </View>
      </View>
    </PressableView>
  );
}

export function ReadMoreButton({ onPress, text }: ListButtonProps) {
  return (
    <PressableView role="button" onPress={onPress} activeOpacity={0.5} style={styles().readMore}>
      <Icon name="IconDisclosureRight" />
      <Text limitsFontScale style={styles().readMoreText}>
        {text || t('ui.readMoreButton.text')}
      </Text>
    </PressableView>
  );
}

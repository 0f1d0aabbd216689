import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ImageBase64 } from '@/components/media/image-base64';
import { Thumbnail } from '@/components/media/thumbnail';
import { findDeep } from '@/helpers/catalogue';
import type { FilterChoice } from '@/helpers/refined-filters';
import { useFilters } from './filter-context';
import styles from './styles';
import type { FilterListItem, FilterOption } from './types';

export const getChildOptions = (option: FilterListItem): readonly FilterOption[] =>
  ('data' in option ? option.data : (option as FilterOption).children) ?? [];

/**
 * Returns the comma-separated names of the selected options that belong to a row. Some options of a filter
 * type may not have loaded yet, so their names are taken from `selectedOptions`, unless `inListOrder` is set.
 */
function getSelectedOptionNames(
  option: FilterListItem,
  selectedOptions: readonly FilterChoice[],
  inListOrder: boolean,
) {
  const options =
    'filterType' in option && !inListOrder
      ? selectedOptions
      : findDeep(getChildOptions(option), selectedOptions);
  return options.map(({ name, code }) => name || code).join(', ');
}

interface FilterListRowProps {
  option: FilterListItem;
  filterType: string;
  /** Whether the customer can select only one option. */
  isSingleChoice: boolean;
  /**
   * Whether the subtitle names the selected options in the order of the list instead of the order of
   * selection. Only set this if all options have loaded.
   */
  inListOrder?: boolean;
  onPressRow: (option: FilterListItem) => void;
}

export const FilterListRow = memo(
  ({ option, filterType, isSingleChoice, inListOrder = false, onPressRow }: FilterListRowProps) => {
    const { refinedFilters } = useFilters();
    const { code, disabled, hexValue, image, brandLogo } = option as FilterOption;
    const hasChildren = 'filterType' in option || getChildOptions(option).length > 0;
    const isSelected = !hasChildren && refinedFilters[filterType]?.some((choice) => choice.code === code);
    const subtitle =
      hasChildren && getSelectedOptionNames(option, refinedFilters[filterType] ?? [], inListOrder);
    const iconName = hasChildren
      ? 'IconDisclosureRight'
      : isSelected
        ? 'IconCheckboxActive'
        : 'IconCheckboxInactive';
    return (
      <PressableView
        role={hasChildren ? 'button' : isSingleChoice ? 'radio' : 'checkbox'}
        aria-checked={hasChildren ? undefined : Boolean(isSelected)}
        disabled={disabled}
        onPress={() => onPressRow(option)}
        style={[styles().separator, styles().row]}
        activeStyle={styles().pressed}
      >
        <Thumbnail hexValue={hexValue} image={image} />
        {brandLogo ? (
          <View style={styles().logo}>
            <ImageBase64 uri={brandLogo} width={54} height={51} />
          </View>
        ) : null}
        <View style={styles().textContainer}>
          <Text style={[styles().title, disabled && styles().disabled]}>{option.name}</Text>
          {subtitle ? <Text style={styles().subtitle}>{subtitle}</Text> : null}
        </View>
        <Icon name={iconName} style={[styles().icon, isSelected && !hasChildren && styles().selectedIcon]} />
      </PressableView>
    );
  },
);

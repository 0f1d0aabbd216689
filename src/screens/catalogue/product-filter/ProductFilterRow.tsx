/*
 * Draws one line of a filter list, which either leads to further options or can be chosen itself.
 * `childrenOf` makes that distinction, and the role, icon and subtitle follow from it. The current
 * choices come from the filter context, while a press is only reported to the parent.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { Thumbnail } from '@/components/media/thumbnail';
import { findDeep } from '@/helpers/catalogue';
import type { RefinedFilters } from '@/helpers/refined-filters';
import { useProductFilter } from './filter-context';
import type { FilterOption, FilterRow } from './filter-rows';
import styles from './styles';

export type Listed = FilterOption | FilterRow;

/**
 * Filter rows keep their options in `data`, options keep theirs in `children`. An option with
 * neither yields an empty list and is therefore a choice.
 */
export const childrenOf = (option: Listed): readonly FilterOption[] =>
  ('data' in option ? option.data : (option as FilterOption).children) ?? [];

/** What is chosen within a row: where it leads to pages of options, also what stands on later ones. */
export function chosenWithin(option: Listed, filterType: string, refinedFilters: RefinedFilters) {
  // A filter type without choices has no entry.
  const chosen = refinedFilters[filterType] ?? [];
  // A filter row covers its whole type, so all choices count. An option counts only the choices
  // found below it. A choice without a name shows its code, so "Red" and an unnamed "b" give "Red,
  // b".
  const nodes = 'filterType' in option ? chosen : findDeep(childrenOf(option), chosen);
  return nodes.map(({ name, code }) => name || code).join(', ');
}

interface ProductFilterRowProps {
  option: Listed;
  filterType: string;
  /** Whether only one of the list can be chosen. */
  isSingle: boolean;
  onPressRow: (option: Listed) => void;
}

/**
 * `memo` skips a render when the props are unchanged, but a change in the filter context still
 * redraws the row, which keeps the checkmarks current.
 */
export const ProductFilterRow = memo(
  ({ option, filterType, isSingle, onPressRow }: ProductFilterRowProps) => {
    const { refinedFilters } = useProductFilter();
    const { code, disabled, hexValue, image } = option as FilterOption;
    const hasChildren = childrenOf(option).length > 0;
    // Choices are matched by code, not by object identity. A parent is never marked as chosen; its
    // subtitle names the choices below it.
    const isChosen = !hasChildren && refinedFilters[filterType]?.some((choice) => choice.code === code);
    const subtitle = hasChildren && chosenWithin(option, filterType, refinedFilters);
    const accessory = hasChildren
      ? 'IconDisclosureRight'
      : isChosen
        ? 'IconCheckboxActive'
        : 'IconCheckboxInactive';
    // `aria-checked` is left out for parents because they act as buttons. An empty subtitle
    // renders nothing.
    return (
      <PressableView
        role={hasChildren ? 'button' : isSingle ? 'radio' : 'checkbox'}
        aria-checked={hasChildren ? undefined : Boolean(isChosen)}
        disabled={disabled}
        onPress={() => onPressRow(option)}
        style={[styles().element, styles().row]}
        activeStyle={styles().pressed}
      >
        <Thumbnail hexValue={hexValue} image={image} />
        <View style={styles().texts}>
          <Text style={[styles().title, disabled && styles().disabled]}>{option.name}</Text>
          {subtitle ? <Text style={styles().subtitle}>{subtitle}</Text> : null}
        </View>
        <Icon name={accessory} style={styles().icon} />
      </PressableView>
    );
  },
);

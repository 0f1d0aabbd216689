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
import type { FilterOption, Listed } from './types';

export const childrenOf = (option: Listed): readonly FilterOption[] =>
  ('data' in option ? option.data : (option as FilterOption).children) ?? [];

/** The names of the options chosen under a row, including those on pages that have not loaded. */
function chosenWithin(option: Listed, chosen: readonly FilterChoice[], inListOrder: boolean) {
  const nodes = 'filterType' in option && !inListOrder ? chosen : findDeep(childrenOf(option), chosen);
  return nodes.map(({ name, code }) => name || code).join(', ');
}

interface FilterListRowProps {
  option: Listed;
  filterType: string;
  /** Whether only one option can be chosen. */
  isSingle: boolean;
  /** The row holds all its options, so the subtitle can name the chosen ones in their order. */
  inListOrder?: boolean;
  onPressRow: (option: Listed) => void;
}

export const FilterListRow = memo(
  ({ option, filterType, isSingle, inListOrder = false, onPressRow }: FilterListRowProps) => {
    const { refinedFilters } = useFilters();
    const { code, disabled, hexValue, image, brandLogo } = option as FilterOption;
    const hasChildren = 'filterType' in option || childrenOf(option).length > 0;
    const isChosen = !hasChildren && refinedFilters[filterType]?.some((choice) => choice.code === code);
    const subtitle = hasChildren && chosenWithin(option, refinedFilters[filterType] ?? [], inListOrder);
    const accessory = hasChildren
      ? 'IconDisclosureRight'
      : isChosen
        ? 'IconCheckboxActive'
        : 'IconCheckboxInactive';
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
        {brandLogo ? (
          <View style={styles().logo}>
            <ImageBase64 uri={brandLogo} width={54} height={51} />
          </View>
        ) : null}
        <View style={styles().texts}>
          <Text style={[styles().title, disabled && styles().disabled]}>{option.name}</Text>
          {subtitle ? <Text style={styles().subtitle}>{subtitle}</Text> : null}
        </View>
        <Icon name={accessory} style={[styles().icon, isChosen && !hasChildren && styles().chosenIcon]} />
      </PressableView>
    );
  },
);

/*
 * Renders the country picker from a union of states. `ready` goes to a searchable list, while the
 * other states go to the shared status view. The search bar is controlled: its text goes up
 * through `onApplyCountryFilter` and comes back as `keywords` together with the newly filtered
 * rows.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { SearchBar } from '@/components/forms/search-bar';
import { Text } from '@/components/layout/text';
import { List } from '@/components/lists/list';
import { t } from '@/core/locale';
import type { Country } from '@/core/records';
import { useWindow } from '@/platform/window';
import styles from './styles';

export type CountryPickerViewProps =
  | LoadingOrFailedProps
  | { status: 'empty' }
  | {
      /**
       * Narrowing on this value is what gives `CountryList` access to the list, the keywords and
       * both callbacks.
       */
      status: 'ready';
      /**
       * Already filtered by the caller. May be empty if the keywords match nothing.
       */
      filteredCountries: Country[];
      isDisplayCountryCallingCode: boolean;
      keywords: string;
      onApplyCountryFilter: (text: string) => void;
      onCountrySelect: (country: Country) => void;
    };

export function CountryPickerView(props: CountryPickerViewProps) {
  if (props.status === 'ready') return <CountryList {...props} />;
  return <StatusView {...props} emptyTitle={t('screens.countryPicker.emptyScreen.title')} />;
}

/**
 * A separate component, because it calls the `useWindow` hook. Calling it after the early return
 * in `CountryPickerView` would change the hook order between states, which React forbids.
 */
function CountryList(props: Extract<CountryPickerViewProps, { status: 'ready' }>) {
  const { filteredCountries, isDisplayCountryCallingCode, keywords, onApplyCountryFilter, onCountrySelect } =
    props;
  // Added as bottom padding so that the last row can scroll clear of the system area at the screen
  // edge.
  const { bottom } = useWindow().insets;
  const sheet = styles();
  return (
    <View style={sheet.screen}>
      <List
        data={filteredCountries}
        keyExtractor={({ alpha2 }) => alpha2 ?? ''}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={{ paddingBottom: bottom }}
        ListHeaderComponent={
          <SearchBar
            placeholder={t('screens.countrySelector.search')}
            value={keywords}
            inputFilter={keywords}
            onChangeText={onApplyCountryFilter}
            onClearText={() => onApplyCountryFilter('')}
          />
        }
        ListEmptyComponent={
          <Text role="alert" style={sheet.emptyText}>
            {t('screens.countryPicker.emptyScreen.title')}
          </Text>
        }
        renderItem={({ item }) => (
          <PressableView
            role="button"
            activeOpacity={0.5}
            style={sheet.row}
            onPress={() => onCountrySelect(item)}
          >
            <Text limitsFontScale numberOfLines={2} style={sheet.name}>
              {item.name}
            </Text>
            {isDisplayCountryCallingCode && (
              <Text limitsFontScale style={sheet.callingCode}>
                {item.callingCode}
              </Text>
            )}
          </PressableView>
        )}
      />
    </View>
  );
}

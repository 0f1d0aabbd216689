/*
 * Shows the filter choices as one radio group, split into sections with a header each. The
 * loading, failed and empty statuses are left to the shared status view. The component holds no
 * selection of its own: a press reports the section and row to its parent, and the checked state
 * comes back through `selectedFilters`.
 */
import { ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import { SectionHeader } from '@/components/lists/section-list/SectionHeader';
import { useOptionKeyHandlers } from '@/components/pickers/option-list';
import { t } from '@/core/locale';
import type { FilterChoice, RefinedFilters } from '@/helpers/refined-filters';
import styles from './styles';

export interface FilterSection {
  /**
   * Serves three purposes: the key into `selectedFilters`, the section passed to `onSelect`, and
   * the last part of the header's translation key. A new section needs a matching entry in each.
   */
  code: 'categories' | 'tags';
  /**
   * `text` is the label on the row, while `code` decides whether the row is selected. Codes must
   * be unique within a section, as they are also the React keys.
   */
  data: { code: string; name: string; text: string }[];
}

export type ArticleFilterListViewProps =
  | LoadingOrFailedProps
  | { status: 'empty' }
  | {
      status: 'ready';
      sections: FilterSection[];
      selectedFilters: RefinedFilters;
      onSelect: (section: string, choice: FilterChoice) => void;
    };

export function ArticleFilterListView(props: ArticleFilterListViewProps) {
  if (props.status === 'ready') return <FilterSections {...props} />;
  return <StatusView {...props} emptyTitle={t('screens.articleFilter.emptyScreen.title')} />;
}

function FilterSections({
  sections,
  selectedFilters,
  onSelect,
}: Extract<ArticleFilterListViewProps, { status: 'ready' }>) {
  // These handlers belong on the element with the `radiogroup` role, which encloses the rows of
  // every section.
  const keyboardProps = useOptionKeyHandlers();
  return (
    <ScrollView
      role="radiogroup"
      aria-label={t('screens.articleFilter.title')}
      style={styles().screen}
      {...keyboardProps}
    >
      {sections.map(({ code: section, data }) => (
        <View key={section}>
          <SectionHeader title={t(`screens.articleFilter.${section}`)} />
          {data.map((row) => {
            // Compares codes rather than objects, because the selected choice may come from the
            // route params and not from the loaded rows. Looking at the first choice is enough, as
            // a section holds one at most.
            const isSelected = selectedFilters[section]?.[0]?.code === row.code;
            return (
              <PressableView
                key={row.code}
                role="radio"
                aria-checked={isSelected}
                activeOpacity={0.5}
                onPress={() => onSelect(section, row)}
                style={styles().row}
              >
                <Text style={styles().text}>{row.text}</Text>
                <RadioButton selected={isSelected} />
              </PressableView>
            );
          })}
        </View>
      ))}
    </ScrollView>
  );
}

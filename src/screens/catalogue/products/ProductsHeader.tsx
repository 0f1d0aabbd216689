/*
 * Renders the area above the products: a title row, then the search field in search mode or, if
 * the theme enables it, the category menu. It holds no state; typing, category presses and the
 * search button go to callbacks from the props. The title row gets the same props and decides by
 * itself whether it has anything to show.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { ProductsCategoryMenu } from '@/components/catalogue/products-category-menu';
import { SearchBar } from '@/components/forms/search-bar';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { ProductsViewProps } from './ProductsView';
import styles from './styles';
import { getListOptions } from './theme-config';

type ProductsHeaderProps = Pick<
  ProductsViewProps,
  | 'title'
  | 'search'
  | 'status'
  | 'filters'
  | 'selectedCategory'
  | 'searchMode'
  | 'searchBar'
  | 'keywords'
  | 'onCategorySelect'
  | 'onSearchPress'
>;

export function ProductsHeader(props: ProductsHeaderProps) {
  const { status, search, searchMode, searchBar, keywords, filters } = props;
  // In search mode the search field takes the place of the menu, so the two don't appear together.
  const hasCategoryMenu = !searchMode && getListOptions().enableCategoryList;
  return (
    <View style={styles().header}>
      <TitleRow {...props} />
      {searchMode && (
        <SearchBar
          ref={searchBar}
          value={keywords.text}
          inputFilter={keywords.text}
          placeholder={t('screens.search.keywordPlaceholder')}
          containerStyles={styles().searchBar}
          onChangeText={keywords.onChange}
          onClearText={keywords.onClear}
          onSubmitEditing={keywords.onSubmit}
        />
      )}
      {hasCategoryMenu && (
        <ProductsCategoryMenu
          filters={filters}
          selected={props.selectedCategory}
          onSelect={props.onCategorySelect}
          searchChecksum={search.checksum}
          hasListFailed={status === 'failed'}
        />
      )}
    </View>
  );
}

function TitleRow({ title, search, status, searchMode, onSearchPress }: ProductsHeaderProps) {
  const { enableTotalCount, enableSearch } = getListOptions();
  // The count needs a title beside it and a finished search. While a new search is loading, the
  // count text stays empty, so the old number isn't shown for the new filters.
  const productCount = title && status === 'ready' ? search.totalCount : undefined;
  // The button opens the search screen, so it is left out where the search field is already
  // visible.
  const hasSearchButton = enableSearch && !searchMode;
  const isLoading = status === 'loading';
  // Without a title, the row can still hold the search button. The empty title text then has no
  // heading role, so that screen readers don't find a heading without words.
  if (!title && !hasSearchButton) return null;
  return (
    <View style={styles().titleRow}>
      <Text
        role={title ? 'heading' : undefined}
        numberOfLines={2}
        style={[
          styles().title,
          !enableTotalCount && styles().titleWithoutCount,
          !enableTotalCount && hasSearchButton && styles().titleNextToSearchButton,
        ]}
      >
        {title}
      </Text>
      {enableTotalCount && (
        <Text style={styles().count}>
          {productCount !== undefined && t('screens.products.header.totalCount', { count: productCount })}
        </Text>
      )}
      {hasSearchButton && (
        <PressableView
          role="button"
          aria-label={t('ui.accessibility.search')}
          disabled={isLoading}
          onPress={onSearchPress}
          activeOpacity={0.5}
          hitSlop={20}
          style={isLoading && styles().disabled}
        >
          <Icon name="IconSearch" style={styles().searchIcon} />
        </PressableView>
      )}
    </View>
  );
}

import { Text, View } from 'react-native';
import { Icon } from '@/components/icon';
import { PressableView } from '@/components/pressable-view';
import { ProductsCategoryMenu } from '@/components/products-category-menu';
import { SearchBar } from '@/components/search-bar';
import { t } from '@/core/locale';
import type { ProductsViewProps } from './ProductsView';
import styles from './styles';
import { listConfig } from './theme-config';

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
  const { status, search, searchMode, searchBar, keywords, filters, selectedCategory, onCategorySelect } =
    props;
  const hasMenu = !searchMode && listConfig().enableCategoryList;
  return (
    <View style={styles().header}>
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
      <TitleRow {...props} />
      {hasMenu && (
        <ProductsCategoryMenu
          filters={filters}
          selected={selectedCategory}
          onSelect={onCategorySelect}
          search={search.checksum}
          isListFailed={status === 'failed'}
        />
      )}
    </View>
  );
}

function TitleRow({ title, search, status, searchMode, onSearchPress }: ProductsHeaderProps) {
  const { enableTotalCount, enableSearch } = listConfig();
  const count = enableTotalCount && status === 'ready' ? search.totalCount : undefined;
  const hasSearch = enableSearch && !searchMode;
  if (!title && !hasSearch && count === undefined) return null;
  const isLoading = status === 'loading';
  return (
    <View style={styles().titleRow}>
      <Text role="heading" numberOfLines={2} style={styles().title}>
        {title}
      </Text>
      <Text role="status" style={styles().count}>
        {count !== undefined && t('screens.products.header.totalCount', { count })}
      </Text>
      {hasSearch && (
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

import { useMemo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Brand } from '@/core/records';
import { keyExtractor } from '@/helpers/lists';
import { type BrandRow, brandRows } from './brand-sections';
import styles from './styles';

export type BrandsViewProps = { onBrandPress: (brand: Brand) => void } & (
  | { status: 'loading' | 'empty' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | { status: 'ready'; list: PagedList<Brand> }
);

export function BrandsView(props: BrandsViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
    case 'empty':
      return <EmptyScreen title={t('screens.brands.emptyScreen.title')} />;
    case 'ready':
      return <Brands {...props} />;
  }
}

const keyOf = (row: BrandRow, index: number) =>
  'title' in row ? `letter-${row.title}` : keyExtractor(row.brand, index);

function Brands({ list, onBrandPress }: Extract<BrandsViewProps, { status: 'ready' }>) {
  const rows = useMemo(() => brandRows(list.items), [list.items]);
  const letters = useMemo(() => rows.flatMap((row, index) => ('title' in row ? [index] : [])), [rows]);
  return (
    <View style={styles().screen}>
      <List
        data={rows}
        keyExtractor={keyOf}
        getItemType={(row) => ('title' in row ? 'letter' : 'brand')}
        stickyHeaderIndices={letters}
        renderItem={({ item }) =>
          'title' in item ? (
            <View style={styles().section}>
              <Text role="heading" style={styles().letter}>
                {item.title}
              </Text>
            </View>
          ) : (
            <PressableView
              role="link"
              onPress={() => onBrandPress(item.brand)}
              style={styles().row}
              activeOpacity={0.5}
            >
              <Text numberOfLines={1} style={styles().name}>
                {item.brand.name}
              </Text>
              <Icon name="IconDisclosureRight" style={styles().icon} />
            </PressableView>
          )
        }
        ListFooterComponent={<PagedListFooter list={list} />}
      />
    </View>
  );
}

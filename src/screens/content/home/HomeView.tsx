import { ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { ProductCard } from '@/components/catalogue/product-card';
import { ProductsLoadingView, productGrid } from '@/components/catalogue/products-loading';
import { FailureView } from '@/components/feedback/failure-view';
import { Text } from '@/components/layout/text';
import type { PagedList } from '@/components/lists/paged-list';
import { Strip } from '@/components/lists/strip';
import { ImageRatio } from '@/components/media/image-views';
import type { Department, Sku } from '@/core/records';
import styles from './styles';

export interface HomeViewProps {
  departments: readonly Department[];
  list: PagedList<Sku>;
  siblings: { getItemSiblings: (sku: Sku) => readonly Sku[]; siblingsSkusLoading: readonly number[] };
  onDepartmentPress: (department: Department) => void;
}

const COLUMNS = 2;

export function HomeView({ departments, onDepartmentPress, ...products }: HomeViewProps) {
  return (
    <ScrollView style={styles().screen} contentContainerStyle={styles().content}>
      <Strip style={styles().strip} contentContainerStyle={styles().departments}>
        {departments.map((department) => (
          <PressableView
            key={department.id}
            role="link"
            onPress={() => onDepartmentPress(department)}
            activeOpacity={0.7}
            style={styles().department}
          >
            <ImageRatio
              source={{ uri: department.image?.versions?.mobileSmall }}
              containerStyle={styles().picture}
            />
            <Text numberOfLines={2} style={styles().name}>
              {department.name}
            </Text>
          </PressableView>
        ))}
      </Strip>
      <Products {...products} />
    </ScrollView>
  );
}

function Products({ list, siblings }: Pick<HomeViewProps, 'list' | 'siblings'>) {
  const { status, items, failure, refresh } = list;
  if (status === 'loading') return <ProductsLoadingView numberOfColumns={COLUMNS} />;
  if (status === 'failed') {
    return <FailureView failure={failure} onRetry={refresh} contentViewOverride={styles().failure} />;
  }
  const { list: grid, cell, column } = productGrid(COLUMNS);
  return (
    <View style={[grid, styles().products]}>
      {items.map((sku) => (
        <View key={sku.id} style={[cell, column]}>
          <ProductCard
            sku={sku}
            siblingsSkus={siblings.getItemSiblings(sku)}
            priceLoading={siblings.siblingsSkusLoading.includes(sku.id)}
          />
        </View>
      ))}
    </View>
  );
}

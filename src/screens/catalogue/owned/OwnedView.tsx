import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { CustomLabel } from '@/components/catalogue/custom-label';
import { ProductPriceView } from '@/components/catalogue/product-price';
import { ProductTitle } from '@/components/catalogue/product-title';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { StatusView } from '@/components/feedback/status-view';
import { Text } from '@/components/layout/text';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { Icon } from '@/components/media/icon';
import { ImageRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import type { OrderItem, Sku } from '@/core/records';
import styles from './styles';

interface OwnedItemProps {
  maxNoOfCustomLabel?: number;
  onPress: (sku: Sku) => void;
}

export interface OwnedViewProps extends OwnedItemProps {
  list: PagedList<OrderItem>;
  onEmptyScreenDonePress: () => void;
}

export function OwnedView({ list, ...props }: OwnedViewProps) {
  switch (list.status) {
    case 'empty':
      return (
        <EmptyScreen
          title={t('screens.owned.emptyScreen.title')}
          buttons={[{ title: t('screens.owned.emptyScreen.button'), onPress: props.onEmptyScreenDonePress }]}
        />
      );
    case 'ready':
      return (
        <View style={styles().screen}>
          <List
            data={list.items}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item: { sku } }) => (sku ? <OwnedItem {...props} sku={sku} /> : null)}
            onEndReached={list.onEndReached}
            onEndReachedThreshold={1}
            ListFooterComponent={<PagedListFooter list={list} />}
          />
        </View>
      );
    default:
      return <StatusView status={list.status} failure={list.failure} onRetry={list.refresh} />;
  }
}

function OwnedItem({ sku, maxNoOfCustomLabel, onPress }: OwnedItemProps & { sku: Sku }) {
  const { product, colorOption } = sku;
  const brandName = product?.brands?.[0]?.name;
  const colourName = !product?.colorOptionVariantType?.hideVariant && colorOption?.name;
  const image = colorOption?.defaultImage ?? colorOption?.images?.[0];
  return (
    <PressableView
      role="link"
      onPress={() => onPress(sku)}
      activeOpacity={0.6}
      hitSlop={0}
      style={styles().row}
    >
      <ImageRatio
        source={{ uri: image?.versions?.mobileMedium }}
        ratio="4:5"
        resizeMode="cover"
        accessibilityLabel=""
        containerStyle={styles().thumbnail}
      />
      <View style={styles().textColumn}>
        {brandName ? <Text style={styles().detail}>{brandName}</Text> : null}
        <ProductTitle title={product?.title} numberOfLines={2} titleStyle={[styles().title]} />
        <ProductPriceView
          skus={[sku]}
          sellPrice={product?.sellPrice}
          originalPrice={product?.originalPrice}
        />
        {colourName ? (
          <Text style={styles().detail}>{t('screens.owned.color', { value: colourName })}</Text>
        ) : null}
        <CustomLabel
          activeCustomLabels={sku.activeCustomLabels}
          frontendPosition="1"
          stockLevel={sku.stockLevel}
          maxNoOfCustomLabel={maxNoOfCustomLabel}
        />
      </View>
      <Icon name="IconDisclosureRight" style={styles().disclosureIcon} />
    </PressableView>
  );
}

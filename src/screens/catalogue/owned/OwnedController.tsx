import { fetchOwnedItems } from '@/api/endpoints/orders';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { SystemSetting } from '@/core/records';
import { getSetting } from '@/core/settings';
import { OwnedView } from './OwnedView';

export function OwnedController({ settings }: { settings: SystemSetting[] }) {
  const navigator = useNavigator();
  const list = usePagedList('orderItems', (scope) => fetchOwnedItems({}, scope), {
    isVisible: ({ sku }) => Boolean(sku),
  });
  return (
    <OwnedView
      list={list}
      maxNoOfCustomLabel={getSetting(settings, 'custom_label.max_no_of_custom_label') || undefined}
      onPress={({ colorOption, sizeOption, product }) =>
        navigator.navigate('ProductDetail', {
          productId: product?.id,
          colorOptionId: colorOption?.id,
          sku: { colorOption, sizeOption, product },
        })
      }
      onEmptyScreenDonePress={() =>
        navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal')
      }
    />
  );
}

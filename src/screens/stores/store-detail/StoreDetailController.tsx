/*
 * Loads one store and picks the state that the view shows: empty, loading, failed or ready. The
 * checks run in a fixed order, and the store's data is read only after the loading and failed
 * states have been ruled out. The data is also revalidated when a new day starts.
 */
import type { Id } from '@/api/endpoint';
import { fetchStore } from '@/api/endpoints/stores';
import { useRequest } from '@/components/hooks/request';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import { useStoreActions } from '@/components/stores/store-buttons';
import { isNotFound } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { SystemSettingService } from '@/core/settings';
import { openOutside } from '@/services/linking/links';
import { StoreDetailView } from './StoreDetailView';

export function StoreDetailController({ storeId }: { storeId?: Id }) {
  const { bookingStoreIds, actions } = useStoreActions();
  // The assertion on `storeId` holds because the request is enabled only if there is an ID.
  const storeRequest = useRequest((scope) => fetchStore({ id: storeId! }, scope), {
    query: storeId,
    enabled: Boolean(storeId),
  });
  // The opening hours are only valid for one day.
  useOnNewDay(storeRequest.revalidate);

  // This check must come before the one for "failed". Otherwise an unknown store would show a
  // retry button, although another try can't find it either.
  if (!storeId || isNotFound(storeRequest.failure)) return <StoreDetailView status="empty" />;
  if (storeRequest.status === 'loading') return <StoreDetailView status="loading" />;
  if (storeRequest.status === 'failed') {
    return <StoreDetailView status="failed" failure={storeRequest.failure} onRetry={storeRequest.reload} />;
  }
  const { store } = storeRequest.data;
  if (isEmpty(store)) return <StoreDetailView status="empty" />;
  // `onPhonePress` removes a leading "tel:" and all whitespace before it adds the scheme, so "+852
  // 0101 0000" and "tel:+852 0101 0000" both open "tel:+85201010000".
  return (
    <StoreDetailView
      status="ready"
      store={store}
      bannerRatio={SystemSettingService.getThemeConfig('ratioStoreDetail', '2:3')}
      linkToMap={SystemSettingService.getThemeConfig('screens.storeDetail.enableOpenMapLink', false)}
      reservationDetailLoading={bookingStoreIds.includes(store.id)}
      actions={actions}
      onPhonePress={(phone) => openOutside(`tel:${phone.replace(/^tel:|\s/g, '')}`)}
    />
  );
}

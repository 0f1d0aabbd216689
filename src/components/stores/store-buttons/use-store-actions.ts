import { useMemo, useState } from 'react';
import { fetchStoreReservationDetail } from '@/api/endpoints/stores';
import { appendQuery } from '@/api/query-string';
import { Locale, t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { StoreOrWarehouse } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { NavigatorService } from '@/services/linking/navigator-service';
import type { StoreActions } from './StoreButtons';

const getBookingUnavailableMessage = () => t('screens.storeLocator.reservation.bookingUrlNotFound');

/**
 * Fetches the URL of the store's booking page in the app's language. If that fails, returns the URL from the
 * store's record.
 */
async function fetchBookingUrl({ id, meta }: StoreOrWarehouse) {
  try {
    // Don't pass a request scope. Otherwise, closing the screen would cancel the request, and the booking
    // page would not open.
    const { reservationDetails } = await fetchStoreReservationDetail({ id });
    const url = reservationDetails?.[0]?.requestAction;
    if (!url) throw getBookingUnavailableMessage();
    return url.replace(/^[^#]*/, (page) => appendQuery(page, { language: Locale.currentLocale() }));
  } catch (failure) {
    if (meta?.bookingUrl) return meta.bookingUrl;
    throw failure;
  }
}

const openBookingPage = (url: string) =>
  NavigatorService.openURL(url).catch((failure) => {
    logger.warn('Failed to open the booking page', failure);
    throw getBookingUnavailableMessage();
  });

/** Returns the handlers for `StoreButtons`, and the IDs of the stores whose booking page is loading. */
export function useStoreActions() {
  const navigator = useNavigator();
  const [bookingStoreIds, setBookingStoreIds] = useState<StoreOrWarehouse['id'][]>([]);
  const actions = useMemo((): StoreActions => {
    const pendingStoreIds = new Set<StoreOrWarehouse['id']>();
    return {
      async onBookTablePress(store) {
        if (pendingStoreIds.has(store.id)) return;
        setBookingStoreIds([...pendingStoreIds.add(store.id)]);
        await fetchBookingUrl(store).then(openBookingPage).catch(alertErrorMessage);
        pendingStoreIds.delete(store.id);
        setBookingStoreIds([...pendingStoreIds]);
      },
      onOrderMethodShortcutPress: ({ storeCode, orderMethodCode }) =>
        navigator.navigate('OrderMethodModal', { code: orderMethodCode, storeCode, isChosen: true }),
    };
  }, [navigator]);
  return { bookingStoreIds, actions };
}

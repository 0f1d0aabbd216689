import { useMemo, useState } from 'react';
import { fetchStoreReservationDetail } from '@/api/endpoints/stores';
import { appendQuery } from '@/api/query-string';
import { Locale, t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { StoreChoice } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { NavigatorService } from '@/services/linking/navigator-service';
import type { StoreActions } from './StoreButtons';

const unavailable = () => t('screens.storeLocator.reservation.bookingUrlNotFound');

/** The store's booking page in the customer's language, else the URL in the store's record. */
async function getBookingUrl({ id, meta }: StoreChoice) {
  try {
    // Without a scope, so that the page still opens when the screen has closed.
    const { reservationDetails } = await fetchStoreReservationDetail({ id });
    const url = reservationDetails?.[0]?.requestAction;
    if (!url) throw unavailable();
    return url.replace(/^[^#]*/, (page) => appendQuery(page, { language: Locale.currentLocale() }));
  } catch (failure) {
    if (meta?.bookingUrl) return meta.bookingUrl;
    throw failure;
  }
}

const open = (url: string) =>
  NavigatorService.openURL(url).catch((failure) => {
    logger.warn('The booking page cannot be opened', failure);
    throw unavailable();
  });

/** The handlers of `StoreButtons`, and the stores whose booking page is being looked up. */
export function useStoreActions() {
  const navigator = useNavigator();
  const [bookingIds, setBookingIds] = useState<StoreChoice['id'][]>([]);
  const actions = useMemo((): StoreActions => {
    const running = new Set<StoreChoice['id']>();
    return {
      async onBookTablePress(store) {
        if (running.has(store.id)) return;
        setBookingIds([...running.add(store.id)]);
        await getBookingUrl(store).then(open).catch(alertErrorMessage);
        running.delete(store.id);
        setBookingIds([...running]);
      },
      onOrderMethodShortcutPress: ({ storeCode, orderMethodCode }) =>
        navigator.navigate('OrderMethodModal', { code: orderMethodCode, storeCode, isChosen: true }),
    };
  }, [navigator]);
  return { bookingIds, actions };
}

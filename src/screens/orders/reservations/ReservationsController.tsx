import { fetchReservations } from '@/api/endpoints/stores';
import { handleRoute } from '@/components/content/content-group/line-routes';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { usePagedList } from '@/components/lists/paged-list';
import { dayjs } from '@/core/dates';
import { useNavigator } from '@/core/navigator';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { serverNow } from '@/core/shop-clock';
import { alertErrorMessage } from '@/helpers/errors';
import { convertItemsToSectionList } from '@/helpers/lists';
import { rejectIfSessionExpired } from '@/services/account/member';
import { ReservationsView } from './ReservationsView';
import { getDisplayState, getSectionTitle } from './reservation-rules';

export function ReservationsController({ stores }: { stores: readonly Store[] }) {
  const navigator = useNavigator();
  // Re-render every minute, because pending reservations can expire.
  useMinuteClock();
  const list = usePagedList(
    'reservations',
    (scope) =>
      rejectIfSessionExpired(
        fetchReservations({ bookingSince: dayjs(serverNow()).startOf('week').format() }, scope),
        scope,
      ),
    { revalidatesOnReturn: true, onFailure: alertErrorMessage },
  );

  const gracePeriod = SystemSettingService.getThemeConfig('screens.reservations.gracePeriod') ?? { m: 15 };
  const items = list.items.map((reservation) => ({
    ...reservation,
    store: stores.find(({ id }) => id === reservation.storeId),
    displayState: getDisplayState(reservation, gracePeriod),
  }));
  return (
    <ReservationsView
      list={list}
      sections={convertItemsToSectionList({ items, sectionTitle: getSectionTitle })}
      onOpenLink={(path) => handleRoute({ path })}
      onPressEmptyButton={() => navigator.navigate('StoreLocator')}
    />
  );
}

import { useState } from 'react';
import type { Id } from '@/api/endpoint';
import { fetchOrder } from '@/api/endpoints/orders';
import { useRequest } from '@/components/hooks/request';
import { useNavigator } from '@/core/navigator';
import type { Order, SystemSetting } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { fetchAllReturnReasons, getReturnInstructions } from '@/services/orders/returns';

export type ReturnOrder = Pick<Order, 'shipments' | 'returnRequests' | 'currencyCode'>;

/** What both return screens need. The order is fetched only when the route has none, as after a reload. */
export function useReturnPage(
  orderId: Id,
  given: ReturnOrder | undefined,
  settings: readonly SystemSetting[],
) {
  const navigator = useNavigator();
  const [isOpenReturnOrderModal, setModalOpen] = useState(false);

  const request = useRequest(
    async (scope) => {
      try {
        const [reasons, fetched] = await Promise.all([
          fetchAllReturnReasons(scope),
          given || !orderId ? undefined : fetchOrder({ id: orderId }, scope),
        ]);
        const order: ReturnOrder = given ?? fetched?.order ?? {};
        return { reasons, order };
      } catch (failure) {
        alertErrorMessage(failure);
        throw failure;
      }
    },
    { query: orderId },
  );

  const help = {
    ...getReturnInstructions(settings),
    isOpenReturnOrderModal,
    onModalOpen: () => setModalOpen(true),
    onModalClose: () => setModalOpen(false),
    onReturnsPolicy: () => void navigator.navigate('PageModal', { code: 'returns' }),
  };
  return { request, help };
}

/** The shop's instructions, with the handlers of the policy link and the steps sheet. */
export type ReturnHelp = ReturnType<typeof useReturnPage>['help'];

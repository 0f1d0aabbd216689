import { useState } from 'react';
import type { Id } from '@/api/endpoint';
import { fetchOrder } from '@/api/endpoints/orders';
import { useRequest } from '@/components/hooks/request';
import { useNavigator } from '@/core/navigator';
import type { Order, SystemSetting } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { fetchAllReturnReasons, getReturnInstructions } from '@/services/orders/returns';

export type ReturnPageOrder = Pick<Order, 'shipments' | 'returnRequests' | 'currencyCode'>;

/**
 * Loads the data that the return request and return detail screens share. Fetches the order only if the route
 * does not provide it, such as after a page reload.
 */
export function useReturnPage(
  orderId: Id,
  initialOrder: ReturnPageOrder | undefined,
  settings: readonly SystemSetting[],
) {
  const navigator = useNavigator();
  const [isOpenReturnOrderModal, setModalOpen] = useState(false);

  const request = useRequest(
    async (scope) => {
      try {
        const [reasons, orderResponse] = await Promise.all([
          fetchAllReturnReasons(scope),
          initialOrder || !orderId ? undefined : fetchOrder({ id: orderId }, scope),
        ]);
        const order: ReturnPageOrder = initialOrder ?? orderResponse?.order ?? {};
        return { reasons, order };
      } catch (failure) {
        alertErrorMessage(failure);
        throw failure;
      }
    },
    { query: orderId },
  );

  const helpProps = {
    ...getReturnInstructions(settings),
    isOpenReturnOrderModal,
    onModalOpen: () => setModalOpen(true),
    onModalClose: () => setModalOpen(false),
    onReturnsPolicy: () => void navigator.navigate('PageModal', { code: 'returns' }),
  };
  return { request, helpProps };
}

/**
 * The shop's return instructions, and the handlers that open the returns policy and the `ReturnOrderSheet`.
 */
export type ReturnHelpProps = ReturnType<typeof useReturnPage>['helpProps'];

import { useEffect, useRef } from 'react';
import { createOrderByReferenceNumber } from '@/api/endpoints/orders';
import { newRequestScope } from '@/api/scope';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import type { ApiError } from '@/core/api-error';
import { navigator as appNavigator, useNavigator } from '@/core/navigator';
import type { DialogKey, ParamsOf } from '@/core/routes';
import { alertErrorMessage } from '@/helpers/errors';
import { showDialog } from '@/helpers/show-dialog';
import { openSignInIfRequired } from '@/services/account/expired-session';

interface AssignOrderControllerProps {
  params: ParamsOf<'AssignOrderModal'>;
  isLoggedIn: boolean;
}

const refusals: Record<number, DialogKey> = {
  404: 'assignOrderNotFound',
  70014: 'assignOrderBelongsToOther',
  70017: 'assignOrderOrderStateInvalid',
  70018: 'assignOrderShopifyOrderNotFound',
};

/** Claims an order for the customer. Every outcome replaces this screen, so that no spinner is left behind. */
export function AssignOrderController({ params, isLoggedIn }: AssignOrderControllerProps) {
  const navigator = useNavigator();
  const isMember = useRef(isLoggedIn);
  isMember.current = isLoggedIn;

  // A link that arrives while the screen is open brings new parameters, even if it names the same order.
  useEffect(() => {
    const { referenceNumber, skipConfirmation } = params;
    /** The scanned text or the table's link. */
    const rawData = params.inAppCameraScanData ?? params.data;
    const afterSignIn: ParamsOf<'LoginRegisterModal'> = {
      attemptedPathAndParams: {
        routeName: 'AssignOrderModal',
        params: { referenceNumber, data: rawData, skipConfirmation: true },
      },
    };
    const scope = newRequestScope();
    const finishWith = (dialog: ParamsOf<'ModalDialog'>) =>
      navigator.replace('ModalDialog', dialog) || navigator.back();

    async function handleAssignOrder() {
      const { order } = await createOrderByReferenceNumber({ referenceNumber, rawData }, scope);
      const orderId = order?.id;
      finishWith({
        key: 'assignOrderSuccess',
        onNavToOrder: orderId ? () => appNavigator.navigate('OrderDetail', { orderId }) : undefined,
        onNavToCoupons: () => appNavigator.navigate('Coupons'),
        showCloseButton: !!orderId,
      });
    }

    function handleFailure(failure: ApiError | undefined) {
      if (scope.isClosed() || openSignInIfRequired(failure, { navigate: navigator.replace }, afterSignIn))
        return;
      const key = refusals[failure?.generalError?.code ?? 0];
      if (key) finishWith({ key });
      else if (failure) alertErrorMessage(failure, navigator.back);
      else navigator.back();
    }

    function handleConfirm() {
      if (isMember.current) return handleAssignOrder().catch(handleFailure);
      navigator.replace('LoginRegisterModal', afterSignIn);
    }

    if (skipConfirmation === true) handleConfirm();
    else
      showDialog({ key: 'assignOrderConfirmation' }, navigator).then((answer) => {
        if (scope.isClosed()) return;
        if (answer === 'continue') handleConfirm();
        else navigator.back();
      });
    return scope.close;
  }, [navigator, params]);

  return <OpenTableView />;
}

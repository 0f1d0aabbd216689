/*
 * Asks the customer to confirm, sends the order to the server and replaces this screen with a
 * dialog about the outcome. Guests, and customers whose session has expired, go to the sign-in
 * screen instead, which receives this route so that the assignment can resume. The effect's
 * cleanup closes the request scope, after which dialog answers and failures are ignored.
 */
import { useEffect } from 'react';
import { createOrderByReferenceNumber } from '@/api/endpoints/orders';
import { newRequestScope } from '@/api/scope';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import type { ApiError } from '@/core/api-error';
import { navigator as appNavigator, useNavigator } from '@/core/navigator';
import type { DialogKey, ParamsOf } from '@/core/routes';
import { alertErrorMessage } from '@/helpers/errors';
import { showDialog } from '@/helpers/show-dialog';
import { useLatest } from '@/platform/use-latest';
import { openSignInIfRequired } from '@/services/account/expired-session';

interface AssignOrderControllerProps {
  params: ParamsOf<'AssignOrderModal'>;
  isLoggedIn: boolean;
}

/**
 * Error codes that have a dialog of their own. Other failures end in sign-in or in an alert.
 */
const DIALOG_KEY_BY_ERROR_CODE: Record<number, DialogKey> = {
  404: 'assignOrderNotFound',
  70014: 'assignOrderBelongsToOther',
  70017: 'assignOrderOrderStateInvalid',
  70018: 'assignOrderShopifyOrderNotFound',
};

/**
 * Assigns an order to the customer. Every outcome has to close this screen, because it only shows a spinner.
 */
export function AssignOrderController({ params, isLoggedIn }: AssignOrderControllerProps) {
  const navigator = useNavigator();
  // Read through a ref, because the login state may change while the confirmation is open. As a
  // dependency of the effect, it would start the whole flow again.
  const isLoggedInRef = useLatest(isLoggedIn);

  // Each link creates a new `params` object, so the effect runs again even for the same order.
  useEffect(() => {
    const { referenceNumber, skipConfirmation } = params;
    /** The text of the scanned QR code, or the table link that opened this screen. */
    const scannedText = params.inAppCameraScanData ?? params.data;
    // Sets `skipConfirmation`, so that the customer isn't asked a second time after signing in.
    const signInParams: ParamsOf<'LoginRegisterModal'> = {
      attemptedPathAndParams: {
        routeName: 'AssignOrderModal',
        params: { referenceNumber, data: scannedText, skipConfirmation: true },
      },
    };
    const scope = newRequestScope();
    // If the dialog can't replace this screen, go back, or the spinner would stay.
    const replaceWithDialog = (dialog: ParamsOf<'ModalDialog'>) =>
      navigator.replace('ModalDialog', dialog) || navigator.back();

    async function handleAssignOrder() {
      const { order } = await createOrderByReferenceNumber({ referenceNumber, rawData: scannedText }, scope);
      // Without an id there is no order to open, so the dialog gets neither that action nor a
      // close button.
      const orderId = order?.id;
      replaceWithDialog({
        key: 'assignOrderSuccess',
        onNavToOrder: orderId ? () => appNavigator.navigate('OrderDetail', { orderId }) : undefined,
        // This runs from the dialog, after this screen has been replaced, so it uses the app-wide
        // navigator.
        onNavToCoupons: () => appNavigator.navigate('Coupons'),
        showCloseButton: !!orderId,
      });
    }

    function handleFailure(failure: ApiError | undefined) {
      // An expired session comes before the error dialogs. Passing `replace` as `navigate` puts
      // the sign-in screen in place of the spinner.
      if (scope.isClosed() || openSignInIfRequired(failure, { navigate: navigator.replace }, signInParams))
        return;
      // A failure without a code looks up 0, which has no entry, and so falls through to the
      // alert.
      const key = DIALOG_KEY_BY_ERROR_CODE[failure?.generalError?.code ?? 0];
      if (key) replaceWithDialog({ key });
      else if (failure) alertErrorMessage(failure, navigator.back);
      else navigator.back();
    }

    function handleConfirm() {
      if (isLoggedInRef.current) return handleAssignOrder().catch(handleFailure);
      navigator.replace('LoginRegisterModal', signInParams);
    }

    // Only the boolean skips the question. A deep link can deliver the text 'true', which still
    // asks.
    if (skipConfirmation === true) handleConfirm();
    else
      showDialog({ key: 'assignOrderConfirmation' }, navigator).then((choice) => {
        if (scope.isClosed()) return;
        if (choice === 'continue') handleConfirm();
        else navigator.back();
      });
    return scope.close;
  }, [navigator, params]);

  return <OpenTableView />;
}

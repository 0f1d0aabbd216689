/*
 * Builds a floating menu from the assistance reasons that the server offers, plus a self-checkout
 * entry if the order method allows one. Choosing a reason closes the menu and sends a request for
 * the current cart and store, which ends in a confirmation dialog or in the error handler.
 * Self-checkout is left to the parent through a callback.
 */
import { useState } from 'react';
import { createAssistanceRequests, fetchOperationReasons } from '@/api/endpoints/shipments';
import { newRequestScope } from '@/api/scope';
import FloatingActionMenu, { type FloatingAction } from '@/components/buttons/floating-action-menu';
import { useRequest } from '@/components/hooks/request';
import { ImageBase64 } from '@/components/media/image-base64';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { HandleError } from '@/helpers/errors';

/** Lets diners call the staff, or check out themselves if the order method allows it. */
export function CallForServiceMenu({ onDineInCartCheckout }: { onDineInCartCheckout: () => void }) {
  const navigator = useNavigator();
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  // Carts are kept per commerce channel, so the request carries the cart of the channel in use.
  const cartId = useAppSelector(({ cart }) => cart.cartIds[orderMethod.commerceChannel]);
  const [isOpen, setOpen] = useState(false);

  const { data } = useRequest((scope) => fetchOperationReasons({ schemaType: 'assistance' }, scope));

  function requestAssistance(assistanceReasonId: number) {
    // Closes the menu at once instead of waiting for the response, so the same entry can't be
    // tapped again meanwhile.
    setOpen(false);
    const request = { cartId, storeId: orderMethod.store.id ?? undefined, assistanceReasonId };
    // Use a separate scope, so that the request continues when the customer opens another screen and the menu
    // unmounts.
    createAssistanceRequests(request, newRequestScope()).then(
      () => navigator.navigate('ModalDialog', { key: 'callForServiceRequestReceived' }),
      (failure) => HandleError(failure),
    );
  }

  // Until the reasons have loaded, or if there are none, the list starts empty. Reasons marked for
  // internal use are never shown to diners.
  const menuItems = (data?.operationReasons ?? [])
    .filter(({ internalUse }) => !internalUse)
    .map(
      ({ id, code, name, iconDataUri }): FloatingAction => ({
        key: `${id}_${code}`,
        label: name ?? '',
        image: <ImageBase64 uri={iconDataUri?.trim()} width={24} height={24} />,
        onPress: () => requestAssistance(id),
      }),
    );
  // Either flag is enough. The entry is added after the reasons, so it comes last and is available
  // even while they are loading.
  if (orderMethod.enableDineInSelfCheckout || orderMethod.enableDineInQrCodeCheckout) {
    const label = t('screens.callForServiceMenu.buttons.selfCheckout');
    menuItems.push({ key: 'self_checkout', label, icon: 'IconSelfCheckout', onPress: onDineInCartCheckout });
  }
  // Hides the button when there is nothing to choose. This must stay below the hooks, which have
  // to run on every render.
  if (!menuItems.length) return null;
  return (
    <FloatingActionMenu
      items={menuItems}
      open={isOpen}
      // Keep the menu visible when a product list covers the shop home screen.
      ignoresFocus
      onRequestOpen={() => setOpen(true)}
      onRequestClose={() => setOpen(false)}
    />
  );
}

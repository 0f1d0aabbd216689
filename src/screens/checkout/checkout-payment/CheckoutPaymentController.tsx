import { useEffect, useRef, useState } from 'react';
import { showInfoDialog } from '@/components/checkout/payment-steps/info-dialog';
import { useCustomBack } from '@/components/checkout/payment-steps/use-custom-back';
import { confirmCardRemoval, removeCard } from '@/components/checkout/payment-token/confirm-removal';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { isManualPayment } from '@/helpers/payment-providers';
import { track } from '@/services/analytics/track';
import {
  getTotalPrice,
  isFreeOfCharge,
  isOrderPlaced,
  isTooLateToPay,
  needsNoPayment,
} from '@/services/payment/order-status';
import { PaymentService } from '@/services/payment/payment-service';
import type { PaymentMethodRow } from '@/services/payment/provider-module';
import { CheckoutPaymentView } from './CheckoutPaymentView';
import { usePayment } from './use-payment';

interface CheckoutPaymentControllerProps {
  order?: Order;
  checkoutType?: string;
}

function trackPaymentStart(order: Order) {
  const lines = order.orderLineProperties ?? [];
  track('trackCheckoutStartPayment', {
    rows: lines.map(({ sku }) => ({ skuCode: sku?.code ?? '' })),
    slugName: order.cartMeta?.databinShoppingListSlugName ?? '',
    totalPrice: getTotalPrice(order),
    totalCount: lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0),
    currencyCode: order.currencyCode ?? '',
  });
}

/** Shows the payment methods once the device has reported which wallets are available. */
export function CheckoutPaymentController(props: CheckoutPaymentControllerProps) {
  const walletsRequest = useRequest(() => PaymentService.walletsReady);
  return walletsRequest.status === 'ready' ? (
    <PaymentMethods {...props} />
  ) : (
    <CheckoutPaymentView status="loading" />
  );
}

/**
 * Lets the customer select a payment method. Starts the payment automatically if there is nothing to select.
 */
function PaymentMethods({ order, checkoutType }: CheckoutPaymentControllerProps) {
  const navigator = useNavigator<'CheckoutPayment'>();
  const [removedTokenProviders, setRemovedTokenProviders] = useState<PaymentMethodRow[]>([]);
  const methods = PaymentService.getAvailablePaymentMethods(
    order?.availablePaymentProviders,
    removedTokenProviders,
  );
  // Never charge a saved card automatically, since the customer has to see which card it is.
  const onlyPaymentMethod = methods.length === 1 && !methods[0]?.paymentToken ? methods[0] : undefined;
  const automaticMethod =
    onlyPaymentMethod && !isManualPayment(onlyPaymentMethod) ? onlyPaymentMethod : undefined;
  const startsAutomatically = Boolean(
    order && (needsNoPayment(order) || isTooLateToPay(order) || automaticMethod),
  );
  const { stage, handleSelectPayment, goBack, viewOrder } = usePayment({
    order,
    checkoutType,
    startsAutomatically,
    isOnlyMethod: onlyPaymentMethod !== undefined,
  });

  const hasStartedRef = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the screen opens
  useEffect(() => {
    if (hasStartedRef.current || !order) return;
    hasStartedRef.current = true;
    if (isFreeOfCharge(order) || !isOrderPlaced(order)) trackPaymentStart(order);
    if (startsAutomatically) void handleSelectPayment(automaticMethod);
  }, []);

  const [removeSavedCard, isRemoving] = useAction(async (row: PaymentMethodRow) => {
    if (row.paymentToken) await removeCard(row.paymentToken);
    setRemovedTokenProviders((previousRows) => [...previousRows, row]);
  });

  const isBusy = stage !== 'choosing' || isRemoving;
  useCustomBack(goBack, isBusy);
  const isPaying = ['onDevice', 'answered', 'confirming'].includes(stage);
  useEffect(() => {
    navigator.setParams({
      title: t(`navigation.checkoutPayment.${isPaying ? 'makePayment' : 'paymentMethods'}.title`),
    });
  }, [navigator, isPaying]);

  async function onSelectPayment(row: PaymentMethodRow, isManual: boolean) {
    const instructionsDialog = {
      title: t('navigation.bankTransfer.title'),
      html: row.description ?? '',
      button: t('screens.checkoutPayment.modalDialog.button'),
    };
    if (!isManual || (await showInfoDialog(navigator, instructionsDialog))) await handleSelectPayment(row);
  }

  async function onRemovePaymentToken(row: PaymentMethodRow) {
    if (row.paymentToken && (await confirmCardRemoval(navigator, row.paymentToken)))
      await removeSavedCard(row);
  }

  if (stage === 'onDevice' || stage === 'confirming')
    return <CheckoutPaymentView status={stage} onViewOrder={viewOrder} />;
  if (isBusy) return <CheckoutPaymentView status="loading" />;
  if (!methods.length) return <CheckoutPaymentView status="empty" goBack={goBack} />;
  return (
    <CheckoutPaymentView
      status="ready"
      methods={methods}
      onSelectPayment={onSelectPayment}
      onRemovePaymentToken={onRemovePaymentToken}
    />
  );
}

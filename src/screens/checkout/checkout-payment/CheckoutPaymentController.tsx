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
import { getTotal, isFreeOfCharge, isOrderPlaced, needsNoPayment } from '@/services/payment/order-status';
import { PaymentService } from '@/services/payment/payment-service';
import type { PaymentMethodRow } from '@/services/payment/provider-module';
import { CheckoutPaymentView } from './CheckoutPaymentView';
import { usePayment } from './use-payment';

interface CheckoutPaymentControllerProps {
  order?: Order;
  checkoutType?: string;
}

function trackStart(order: Order) {
  const lines = order.orderLineProperties ?? [];
  track('trackCheckoutStartPayment', {
    rows: lines.map(({ sku }) => ({ skuCode: sku?.code ?? '' })),
    slugName: order.cartMeta?.databinShoppingListSlugName ?? '',
    totalPrice: getTotal(order),
    totalCount: lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0),
    currencyCode: order.currencyCode ?? '',
  });
}

/** The ways to pay an order, as soon as the device has told which wallets it has. */
export function CheckoutPaymentController(props: CheckoutPaymentControllerProps) {
  const wallets = useRequest(() => PaymentService.walletsReady);
  return wallets.status === 'ready' ? <Payment {...props} /> : <CheckoutPaymentView status="loading" />;
}

/** With nothing to choose, the payment starts by itself. */
function Payment({ order, checkoutType }: CheckoutPaymentControllerProps) {
  const navigator = useNavigator<'CheckoutPayment'>();
  const [removedTokenProviders, setRemoved] = useState<PaymentMethodRow[]>([]);
  const methods = PaymentService.getAvailablePaymentMethods(
    order?.availablePaymentProviders,
    removedTokenProviders,
  );
  // A saved card is charged only after the customer has seen which one it is.
  const onlyMethod = methods.length === 1 && !methods[0]?.paymentToken ? methods[0] : undefined;
  const startsItself = Boolean(
    order && (needsNoPayment(order) || (onlyMethod && !isManualPayment(onlyMethod))),
  );
  const { stage, handleSelectPayment, goBack, viewOrder } = usePayment({
    order,
    checkoutType,
    startsItself,
    isOnlyMethod: onlyMethod !== undefined,
  });

  const hasStarted = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens
  useEffect(() => {
    if (hasStarted.current || !order) return;
    hasStarted.current = true;
    if (isFreeOfCharge(order) || !isOrderPlaced(order)) trackStart(order);
    if (startsItself) void handleSelectPayment(methods[0]);
  }, []);

  const [removeToken, isRemoving] = useAction(async (row: PaymentMethodRow) => {
    if (row.paymentToken) await removeCard(row.paymentToken);
    setRemoved((removed) => [...removed, row]);
  });

  const isBusy = stage !== 'choosing' || isRemoving;
  useCustomBack(goBack, isBusy);
  const isOnDevice = ['onDevice', 'answered', 'confirming'].includes(stage);
  useEffect(() => {
    navigator.setParams({
      title: t(`navigation.checkoutPayment.${isOnDevice ? 'makePayment' : 'paymentMethods'}.title`),
    });
  }, [navigator, isOnDevice]);

  async function preHandleSelectPayment(row: PaymentMethodRow, isManual: boolean) {
    const instructions = {
      title: t('navigation.bankTransfer.title'),
      html: row.description ?? '',
      button: t('screens.checkoutPayment.modalDialog.button'),
    };
    if (!isManual || (await showInfoDialog(navigator, instructions))) await handleSelectPayment(row);
  }

  async function onRemovePaymentToken(row: PaymentMethodRow) {
    if (row.paymentToken && (await confirmCardRemoval(navigator, row.paymentToken))) await removeToken(row);
  }

  if (stage === 'onDevice' || stage === 'confirming')
    return <CheckoutPaymentView status={stage} onViewOrder={viewOrder} />;
  if (isBusy) return <CheckoutPaymentView status="loading" />;
  if (!methods.length) return <CheckoutPaymentView status="empty" goBack={goBack} />;
  return (
    <CheckoutPaymentView
      status="ready"
      methods={methods}
      onSelectPayment={preHandleSelectPayment}
      onRemovePaymentToken={onRemovePaymentToken}
    />
  );
}

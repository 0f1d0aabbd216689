/*
 * Draws the checkout screen from props and keeps no state of its own, so the customer's edits
 * leave through callbacks and come back as new props. `CheckoutView` shows a loading view until it
 * gets the `ready` variant. It then stacks the order details, coupons, totals and terms in a
 * scroll view, with a retry bar and the footer button below. `OrderDetailCards` picks its cards
 * from the first shipment, the dining mode and the flags in the props.
 */
import { memo } from 'react';
import { AcceptedPayments } from '@/components/checkout/AcceptedPayments';
import { LoadingView } from '@/components/feedback/loading-views';
import { Checkbox } from '@/components/forms/checkbox';
import { FormScrollView } from '@/components/forms/form-scroll-view';
import { FooterView } from '@/components/layout/footer-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import {
  OrderTotalDetail,
  type OrderTotalDetailProps,
} from '@/components/orders/order-total-detail/OrderTotalDetail';
import { t } from '@/core/locale';
import type { Store } from '@/core/records';
import { subscribeToTheme } from '@/theme/theme-subscription';
import { AddressCard, Card, CardFailure, InlineError } from './cards/Card';
import { CheckoutItem } from './cards/CheckoutItem';
import { CouponCards, type CouponProps } from './cards/CouponCards';
import { DeliveryMethodCard, type DeliveryProps, DeliveryTypeCard } from './cards/DeliveryCards';
import { DineInDetails, type DineInProps } from './cards/DineInDetails';
import { ShipmentPickupStore, type TakeAwayProps, TakeAwayTimeCard } from './cards/PickupCards';
import type { CheckoutLine } from './checkout-lines';
import { requiresField, usesField } from './checkout-rules';
import { MetaInvoice } from './meta-invoice/MetaInvoiceContainer';
import { checkoutStyles as styles } from './styles';
import type { useAddresses } from './use-addresses';
import type { useInvoiceMeta } from './use-invoice-meta';

/**
 * `status` tells the variants apart, so `CheckoutController` can render the loading state without
 * a cart or any other prop.
 */
export type CheckoutViewProps = { status: 'loading' } | ({ status: 'ready' } & ReadyCheckoutProps);

/**
 * Builds on the hooks' return types, so a field added to `useAddresses` or `useInvoiceMeta` also
 * becomes a prop here unless it is omitted. The two omitted values are used by `IsolatedCheckout`
 * for placing the order, not for display.
 */
interface ReadyCheckoutProps
  extends DeliveryProps,
    TakeAwayProps,
    CouponProps,
    DineInProps,
    Omit<ReturnType<typeof useAddresses>, 'syncBillingAddress'>,
    Omit<ReturnType<typeof useInvoiceMeta>, 'invoiceErrorRef'> {
  lines: CheckoutLine[];
  /** Errors that block the order and are not shown in any other card. */
  cartErrors: string[];
  summary: OrderTotalDetailProps['summary'];
  priceSummary: OrderTotalDetailProps['visibilityConfig'];
  paymentIcons: string[];
  /**
   * Undefined when no loaded store has the shipment's pickup store ID.
   */
  pickupStore?: Store;
  isDineIn: boolean;
  enableDineInSelfCheckout: boolean;
  billingEnabled: boolean;
  /**
   * While this is false, `MetaInvoice` is not mounted and so does not attach itself to
   * `invoiceFormRef`.
   */
  taiwanInvoiceEnable: boolean;
  agree: boolean;
  /**
   * Covers a blocked cart and a closed restaurant. Missing consent, a stale cart and loading are
   * separate conditions that the footer button adds itself.
   */
  disableCheckout: boolean;
  /** Whether the cart is being updated or delivery options are being loaded. */
  isBusy: boolean;
  /** Whether the cart on the screen may be outdated, because reloading it after a change has failed. */
  isStale: boolean;
  footerLoading: boolean;
  onReloadCart: () => void;
  onCheckAgree: (agree: boolean) => void;
  onLinkPress: (link: { url?: string }) => void;
  /**
   * Also runs when the disabled button is pressed, so a call does not prove that the terms are
   * accepted or that the cart is ready.
   */
  onContinue: () => void;
}

type TermsProps = Pick<ReadyCheckoutProps, 'agree' | 'onCheckAgree' | 'onLinkPress'>;

/**
 * `memo` skips rendering while all three props are unchanged. This depends on the parent passing
 * stable handlers, as `IsolatedCheckout` does with a state setter and `useStableCallback`. An
 * inline arrow function would render the card again on every cart change.
 */
const TermsCard = memo(function TermsCard({ agree, onCheckAgree, onLinkPress }: TermsProps) {
  // The card needs its own subscription, because `memo` would otherwise hold back a theme change
  // that leaves the props the same.
  subscribeToTheme();
  return (
    <Card>
      <Checkbox
        value={agree}
        htmlLabel={{ html: t('screens.checkout.agreeTerms'), onLinkPress }}
        onValueChange={onCheckAgree}
      />
    </Card>
  );
});

export function CheckoutView(props: CheckoutViewProps) {
  if (props.status === 'loading') return <LoadingView />;
  // At a table without self-checkout, the payment icons, terms and footer button are hidden, while
  // the errors and totals stay visible as a bill.
  const canPayInApp = !props.isDineIn || props.enableDineInSelfCheckout;
  // Either kind of work marks the totals as outdated and disables the button. The retry bar checks
  // only `isBusy`, so it disappears during a cart reload but not during `footerLoading` alone.
  const isLoading = props.isBusy || props.footerLoading;
  return (
    <KeyboardAwareView isModal style={styles().screen}>
      <FormScrollView>
        <OrderDetailCards {...props} />
        <CouponCards
          promoCodes={props.promoCodes}
          coupons={props.coupons}
          cartDiscountReminders={props.cartDiscountReminders}
          onPressDiscountReminder={props.onPressDiscountReminder}
          onPressAddPromoCode={props.onPressAddPromoCode}
          onPressUseCoupons={props.onPressUseCoupons}
          onPressRemoveCoupon={props.onPressRemoveCoupon}
        />
        <Card>
          {canPayInApp && (
            <AcceptedPayments
              title={t('screens.checkout.paymentsAccepted.title')}
              icons={props.paymentIcons}
            />
          )}
          {props.cartErrors.map((error) => (
            <InlineError key={error}>{error}</InlineError>
          ))}
          <OrderTotalDetail
            summary={props.summary}
            visibilityConfig={props.priceSummary}
            announceChanges
            isOutdated={isLoading}
            style={styles().orderTotals}
          />
        </Card>
        {canPayInApp && (
          <TermsCard agree={props.agree} onCheckAgree={props.onCheckAgree} onLinkPress={props.onLinkPress} />
        )}
      </FormScrollView>
      {props.isStale && !props.isBusy && (
        <Card style={styles().staleBar}>
          <CardFailure failure={t('helpers.handleError.networkFailed')} onRetry={props.onReloadCart} />
        </Card>
      )}
      {canPayInApp && (
        <FooterView
          title={t('screens.checkout.footerView.button')}
          disabled={!props.agree || props.disableCheckout || props.isStale || isLoading}
          loading={isLoading}
          onPress={props.onContinue}
          // Let customers press the disabled button to see what is missing, because the terms may be scrolled
          // out of view.
          onDisabledPress={props.onContinue}
        />
      )}
    </KeyboardAwareView>
  );
}

function OrderDetailCards(props: ReadyCheckoutProps) {
  const { cart, lines, pickupStore, checkoutAcceptTakeAwayTime, onPressAddressItem } = props;
  // Only the first shipment decides which cards appear. It is undefined for a cart without
  // shipments.
  const shipment = cart.cartShipments?.[0];
  // Comes from the cart, whereas `isDineIn` comes from the order method. The value `dine_in` hides
  // the pickup time card, but not the pickup store card.
  const diningMode = cart.meta?.diningMode;
  const usesPickupStore = usesField(shipment, 'pickup_store_id');
  // Shared by two placements of the store card that exclude each other. With
  // `checkoutAcceptTakeAwayTime`, the store appears read-only above the items. Otherwise it
  // appears below them, and is editable once at least one pickup store is available.
  const pickupStoreProps = { pickupStore, required: requiresField(shipment, 'pickup_store_id') };
  return (
    <>
      {props.enableDeliveryTypeSelection && (
        <DeliveryTypeCard
          availableDeliveryTypes={props.availableDeliveryTypes}
          shipmentDeliveryTypeCode={props.shipmentDeliveryTypeCode}
          onPressDeliveryType={props.onPressDeliveryType}
        />
      )}
      {props.isDineIn && <DineInDetails {...props} isEmpty={lines.length === 0} />}
      {checkoutAcceptTakeAwayTime && usesPickupStore && (
        <ShipmentPickupStore {...pickupStoreProps} editable={false} diningMode={diningMode} />
      )}
      {checkoutAcceptTakeAwayTime && diningMode !== 'dine_in' && <TakeAwayTimeCard {...props} />}
      <Card style={styles().noPadding}>
        {lines.map((line, index) => (
          <CheckoutItem key={line.id} {...line} isLast={index === lines.length - 1} />
        ))}
      </Card>
      {usesField(shipment, 'delivery_address_id') && (
        <AddressCard kind="delivery" address={props.selectedDeliveryAddress} onPress={onPressAddressItem} />
      )}
      {usesPickupStore && !checkoutAcceptTakeAwayTime && (
        <ShipmentPickupStore
          {...pickupStoreProps}
          editable={Boolean(props.availablePickupStores?.length)}
          isLoading={props.getOptionsLoadings.includes('availablePickupStores')}
          loadFailure={props.pickupStoresFailure}
          onPressPickupStore={props.onPressPickupStore}
        />
      )}
      {usesField(shipment, 'courier_service_id') && <DeliveryMethodCard {...props} shipment={shipment} />}
      {props.billingEnabled && (
        <AddressCard kind="billing" address={props.selectedBillingAddress} onPress={onPressAddressItem} />
      )}
      {props.taiwanInvoiceEnable && (
        <MetaInvoice
          ref={props.invoiceFormRef}
          cart={cart}
          selectedAddress={props.selectedInvoiceAddress}
          onAddCartMeta={props.onAddCartMeta}
          onError={props.onMetaInvoiceError}
          onPressAddressItem={onPressAddressItem}
        />
      )}
    </>
  );
}

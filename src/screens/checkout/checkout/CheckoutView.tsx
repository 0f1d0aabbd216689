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
import { requires, uses } from './checkout-rules';
import { MetaInvoice } from './meta-invoice/MetaInvoiceContainer';
import { checkoutStyles as styles } from './styles';
import type { useAddresses } from './use-addresses';
import type { useInvoiceMeta } from './use-invoice-meta';

export type CheckoutViewProps = { status: 'loading' } | ({ status: 'ready' } & Ready);

interface Ready
  extends DeliveryProps,
    TakeAwayProps,
    CouponProps,
    DineInProps,
    Omit<ReturnType<typeof useAddresses>, 'followDelivery'>,
    Omit<ReturnType<typeof useInvoiceMeta>, 'invoiceError'> {
  lines: CheckoutLine[];
  /** What keeps the cart from being ordered and belongs to no card. */
  cartErrors: string[];
  summary: OrderTotalDetailProps['summary'];
  priceSummary: OrderTotalDetailProps['visibilityConfig'];
  paymentIcons: string[];
  pickupStore?: Store;
  isDineIn: boolean;
  enableDineInSelfCheckout: boolean;
  billingEnabled: boolean;
  taiwanInvoiceEnable: boolean;
  agree: boolean;
  disableCheckout: boolean;
  /** A write or a list of options is still running. */
  isBusy: boolean;
  /** The cart could not be read after a change, so what is shown may be old. */
  isStale: boolean;
  footerLoading: boolean;
  onReadAgain: () => void;
  onCheckAgree: (agree: boolean) => void;
  onLinkPress: (link: { url?: string }) => void;
  onContinue: () => void;
}

type TermsProps = Pick<Ready, 'agree' | 'onCheckAgree' | 'onLinkPress'>;

const TermsCard = memo(function TermsCard({ agree, onCheckAgree, onLinkPress }: TermsProps) {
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
  const isPayable = !props.isDineIn || props.enableDineInSelfCheckout;
  const isWaiting = props.isBusy || props.footerLoading;
  return (
    <KeyboardAwareView isModal style={styles().screen}>
      <FormScrollView>
        <Questions {...props} />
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
          {isPayable && (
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
            announcesChanges
            isOutdated={isWaiting}
            style={styles().totals}
          />
        </Card>
        {isPayable && (
          <TermsCard agree={props.agree} onCheckAgree={props.onCheckAgree} onLinkPress={props.onLinkPress} />
        )}
      </FormScrollView>
      {props.isStale && !props.isBusy && (
        <Card style={styles().staleBar}>
          <CardFailure failure={t('helpers.handleError.networkFailed')} onRetry={props.onReadAgain} />
        </Card>
      )}
      {isPayable && (
        <FooterView
          title={t('screens.checkout.footerView.button')}
          disabled={!props.agree || props.disableCheckout || props.isStale || isWaiting}
          loading={isWaiting}
          onPress={props.onContinue}
          // The terms are at the far end of the page, so the disabled button says what it is waiting for.
          onDisabledPress={props.onContinue}
        />
      )}
    </KeyboardAwareView>
  );
}

function Questions(props: Ready) {
  const { cart, lines, pickupStore, checkoutAcceptTakeAwayTime, onPressAddressItem } = props;
  const shipment = cart.cartShipments?.[0];
  const diningMode = cart.meta?.diningMode;
  const takesStore = uses(shipment, 'pickup_store_id');
  const store = { pickupStore, required: requires(shipment, 'pickup_store_id') };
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
      {checkoutAcceptTakeAwayTime && takesStore && (
        <ShipmentPickupStore {...store} editable={false} diningMode={diningMode} />
      )}
      {checkoutAcceptTakeAwayTime && diningMode !== 'dine_in' && <TakeAwayTimeCard {...props} />}
      <Card style={styles().flush}>
        {lines.map((line, index) => (
          <CheckoutItem key={line.id} {...line} last={index === lines.length - 1} />
        ))}
      </Card>
      {uses(shipment, 'delivery_address_id') && (
        <AddressCard kind="delivery" address={props.selectedDeliveryAddress} onPress={onPressAddressItem} />
      )}
      {takesStore && !checkoutAcceptTakeAwayTime && (
        <ShipmentPickupStore
          {...store}
          editable={Boolean(props.availablePickupStores?.length)}
          isLoading={props.getOptionsLoadings.includes('availablePickupStores')}
          failed={props.pickupStoresFailure}
          onPressPickupStore={props.onPressPickupStore}
        />
      )}
      {uses(shipment, 'courier_service_id') && <DeliveryMethodCard {...props} shipment={shipment} />}
      {props.billingEnabled && (
        <AddressCard kind="billing" address={props.selectedBillingAddress} onPress={onPressAddressItem} />
      )}
      {props.taiwanInvoiceEnable && (
        <MetaInvoice
          ref={props.invoiceBlock}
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

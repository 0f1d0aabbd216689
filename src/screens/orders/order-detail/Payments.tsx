import { OrderDetailMetaInvoice } from '@/components/orders/meta-invoice/OrderDetailMetaInvoice';
import { OfflinePayment } from '@/components/orders/OfflinePayment';
import { SectionTitle } from '@/components/orders/SectionTitle';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { nameOrderHelper } from '@/helpers/names';
import { Divider, Section, TitledRow } from './blocks';
import { getFormattedPayments } from './order-content';

const KEY_PREFIX = 'screens.orderDetail.paymentInformation';

export function Payments({ order }: { order: Order }) {
  const payments = getFormattedPayments(order);
  if (!payments.length) return null;
  return (
    <Section>
      <SectionTitle title={t(`${KEY_PREFIX}.title`)} />
      {payments.map(({ id, method, statusCode, amount, extraData }) => (
        <TitledRow
          key={id}
          title={t(`${KEY_PREFIX}.payment`)}
          lines={[
            t(`${KEY_PREFIX}.paymentMethodWithValue`, { value: method }),
            t(`${KEY_PREFIX}.paymentStatusWithValue`, {
              value: t([
                `${KEY_PREFIX}.paymentStatusValue.${statusCode}`,
                `${KEY_PREFIX}.paymentStatusValue.default`,
              ]),
            }),
            t(`${KEY_PREFIX}.paymentAmountWithValue`, { value: amount }),
          ]}
        >
          {order.state === 'reserved' && <OfflinePayment {...extraData} />}
        </TitledRow>
      ))}
      <BillingAddress billingAddress={order.billingAddress} />
      <OrderDetailMetaInvoice order={order} />
    </Section>
  );
}

function BillingAddress({ billingAddress }: Pick<Order, 'billingAddress'>) {
  const { firstName, lastName, formattedAddressLines, phoneData } = billingAddress ?? {};
  if (!formattedAddressLines?.length) return null;
  const lines = [
    nameOrderHelper.orderString(firstName, lastName).trim(),
    formattedAddressLines.join('\n'),
    phoneData?.formatted,
  ];
  return (
    <>
      <Divider />
      <TitledRow title={t(`${KEY_PREFIX}.billingAddress`)} lines={lines} />
    </>
  );
}

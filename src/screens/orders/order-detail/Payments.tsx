import { OrderDetailMetaInvoice } from '@/components/orders/meta-invoice/OrderDetailMetaInvoice';
import { OfflinePayment } from '@/components/orders/OfflinePayment';
import { SectionTitle } from '@/components/orders/SectionTitle';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { nameOrderHelper } from '@/helpers/names';
import { Divider, Section, TitledRow } from './blocks';
import { paymentBlocks } from './order-content';

const KEYS = 'screens.orderDetail.paymentInformation';

export function Payments({ order }: { order: Order }) {
  const payments = paymentBlocks(order);
  if (!payments.length) return null;
  return (
    <Section>
      <SectionTitle title={t(`${KEYS}.title`)} />
      {payments.map(({ id, method, statusCode, amount, extraData }) => (
        <TitledRow
          key={id}
          title={t(`${KEYS}.payment`)}
          lines={[
            t(`${KEYS}.paymentMethodWithValue`, { value: method }),
            t(`${KEYS}.paymentStatusWithValue`, {
              value: t([`${KEYS}.paymentStatusValue.${statusCode}`, `${KEYS}.paymentStatusValue.default`]),
            }),
            t(`${KEYS}.paymentAmountWithValue`, { value: amount }),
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
      <TitledRow title={t(`${KEYS}.billingAddress`)} lines={lines} />
    </>
  );
}

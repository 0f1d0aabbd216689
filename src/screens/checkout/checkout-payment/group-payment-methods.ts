import { t } from '@/core/locale';
import type { PaymentMethodRow } from '@/services/payment/provider-module';

export type MethodRow = PaymentMethodRow;

/** Groups the payment methods by `sectionKey`. The groups have no titles if no method has a `sectionKey`. */
export function groupPaymentMethods(methods: readonly MethodRow[]) {
  const sectionKeys = [...new Set(methods.map(({ sectionKey }) => sectionKey))];
  const hasTitles = sectionKeys.some(Boolean);
  return sectionKeys.map((key) => {
    const rows = methods.filter(({ sectionKey }) => sectionKey === key);
    const title =
      rows.find((row) => row.allowGeneratePaymentToken)?.name ??
      (key && rows[0]?.name) ??
      t('screens.checkoutPayment.paymentMethodSection.headers.others');
    return { key: key ?? '', title: hasTitles ? title : undefined, rows };
  });
}

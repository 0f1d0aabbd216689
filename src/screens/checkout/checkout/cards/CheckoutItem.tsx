import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { OrderLineItem } from '@/components/orders/order-line-item/OrderLineItem';
import type { CheckoutLine } from '../checkout-lines';
import { checkoutStyles as styles } from '../styles';

export function CheckoutItem({ item, inlineError, last }: CheckoutLine & { last: boolean }) {
  return (
    <>
      <OrderLineItem {...item} />
      {inlineError ? (
        <Text role="alert" style={styles().lineError}>
          {inlineError}
        </Text>
      ) : null}
      {!last && <HrLine style={styles().lineDivider} />}
    </>
  );
}

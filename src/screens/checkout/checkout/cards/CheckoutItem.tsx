import { memo } from 'react';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { OrderLineItem } from '@/components/orders/order-line-item/OrderLineItem';
import type { CheckoutLine } from '../checkout-lines';
import { checkoutStyles as styles } from '../styles';

function Item({ item, inlineError, last }: CheckoutLine & { last: boolean }) {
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

/** Every reply about delivery and coupons renders the page again, and few of them change a product. */
export const CheckoutItem = memo(Item, (before, now) => JSON.stringify(before) === JSON.stringify(now));

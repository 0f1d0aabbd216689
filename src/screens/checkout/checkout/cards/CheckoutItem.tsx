/*
 * Renders one checkout line: the order item, an alert if the line has an inline error, and a
 * divider unless the line is the last. The exported component renders again only if the serialized
 * props differ, so the props should be plain data: `JSON.stringify` leaves out functions and
 * `undefined` properties, and a change in a function alone goes unnoticed.
 */
import { memo } from 'react';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { OrderLineItem } from '@/components/orders/order-line-item/OrderLineItem';
import type { CheckoutLine } from '../checkout-lines';
import { checkoutStyles as styles } from '../styles';

function CheckoutLineView({ item, inlineError, isLast }: CheckoutLine & { isLast: boolean }) {
  return (
    <>
      <OrderLineItem {...item} />
      {inlineError ? (
        <Text role="alert" style={styles().lineError}>
          {inlineError}
        </Text>
      ) : null}
      {!isLast && <HrLine style={styles().lineDivider} />}
    </>
  );
}

/** Compares the props by value, because the checkout creates new objects on every render. */
export const CheckoutItem = memo(
  CheckoutLineView,
  (previousProps, nextProps) => JSON.stringify(previousProps) === JSON.stringify(nextProps),
);

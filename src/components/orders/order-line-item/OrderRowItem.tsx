import { t } from '@/core/locale';
import type { OrderLine } from '@/core/records';
import type { OrderLineGroup, OrderOther, OrderRow } from '@/services/orders/order-service';
import { orderOtherProps, toOrderLineGroupProps, toOrderLineProps } from './line-props';
import { OrderLineItem } from './OrderLineItem';

interface Options {
  enableThumbnail?: boolean;
  /** The currency of the order. */
  currencyCode?: string | null;
  /** These lines get the badge of a returned item. */
  returnRequestOrderLineIds?: readonly number[];
}

function optionProps(
  { enableThumbnail, currencyCode, returnRequestOrderLineIds }: Options,
  lineId?: number | null,
) {
  const isReturned = returnRequestOrderLineIds?.some((id) => id === lineId);
  return {
    enableThumbnail,
    currencyCode,
    status: isReturned ? t('screens.orderDetail.title.itemReturned') : '',
  };
}

export function OrderDetailLineItem({
  item,
  orderLine,
  ...options
}: Options & { item?: OrderLine; orderLine?: OrderLine }) {
  return (
    <OrderLineItem
      {...toOrderLineProps(item, orderLine)}
      {...optionProps(options, item?.id ?? orderLine?.id)}
    />
  );
}

export function OrderDetailOrderLineProperty({
  orderLine,
  ...options
}: Options & { orderLine: OrderLineGroup }) {
  return (
    <OrderLineItem
      {...toOrderLineGroupProps(orderLine)}
      {...optionProps(options, orderLine.relatedOrderLineId)}
    />
  );
}

export function OrderDetailOrderOthersItem({ orderLine, ...options }: Options & { orderLine: OrderOther }) {
  return <OrderLineItem {...orderOtherProps(orderLine)} {...optionProps(options)} />;
}

/** Any row of `OrderService.getShipmentItems` or `getOrderOthers`. */
export function OrderRowItem({ row, ...options }: Options & { row: OrderRow }) {
  switch (row.frontendItemType) {
    case 'orderLine':
      return <OrderDetailLineItem orderLine={row} {...options} />;
    case 'orderLineProperty':
      return <OrderDetailOrderLineProperty orderLine={row} {...options} />;
    case 'orderOthersItem':
      return <OrderDetailOrderOthersItem orderLine={row} {...options} />;
    default:
      return null;
  }
}

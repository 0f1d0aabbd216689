import { operationReasons } from '../seed/tables';
import { openCart } from '../state/carts';
import type { Cart } from '../state/records';
import type { Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { found, type Json, type ShopRequest } from '../wire/shop-request';
import { words } from '../wire/text';

/** The table link's data stands under a name that the link itself may choose. */
export const tableLinkIn = (cart: Json): Json =>
  Object.values(cart).find((value: Json) => value?.u !== undefined);

export const isOpenAt = (code: string) => (cart: Cart) => cart.table === code && cart.state === 'open';

/** Everybody at a table shares one cart; the first to come opens it. */
export function joinTable(req: ShopRequest, link: Json): Cart {
  const { shop, customer } = req;
  const table = found(shop.tables.find(({ code }) => code === link.u));
  if (table.rule === 'order to claim') throw new Refusal(21014);
  if (table.rule === 'closed') {
    // Whoever opens the link may have a cart of their own, which is not meant.
    throw new Refusal(21015, { message: words('This table is closed.', '此枱的點餐已結束。') });
  }
  if (table.rule === 'members only' && !customer) throw new Refusal(20009);
  return (
    shop.carts.find(isOpenAt(table.code)) ??
    openCart(shop, 'dine_in', {
      table: table.code,
      storeId: table.storeId,
      meta: {
        diningMode: 'dine_in',
        dineInTableNumber: table.number,
        dineInTableSubNumber: table.subNumber,
      },
    })
  );
}

export const tableRoutes: Routes = {
  'GET operation_reasons': (req) => list(req, 'operationReasons', operationReasons),
  'POST assistance_requests': (req) => {
    const { shop, customer, device } = req;
    const {
      cartId,
      storeId,
      assistanceReasonId,
      assistanceReasonRemark = '',
    } = req.sent('assistanceRequest');
    found(operationReasons.find(({ id }) => id === assistanceReasonId));
    const call = {
      id: shop.nextId('call'),
      cartId: found(shop.carts.find(({ id }) => id === cartId)).id,
      storeId: found(shop.stores.find(({ id }) => id === storeId)).id,
      assistanceReasonId,
      assistanceReasonRemark: String(assistanceReasonRemark),
      userId: customer?.id ?? null,
      device: device ?? null,
      attended: false,
    };
    shop.calls.unshift(call);
    const { userId, device: from, attended, ...assistanceRequest } = call;
    return { assistanceRequest };
  },
};

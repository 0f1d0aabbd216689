import { operationReasons } from '../seed/tables';
import { createCart } from '../state/carts';
import type { Cart } from '../state/records';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/** The table link's data stands under a name that the link itself may choose. */
export const tableLinkIn = (cart: Json): Json =>
  Object.values(cart).find((value: Json) => value?.u !== undefined);

export const isOpenAt = (code: string) => (cart: Cart) => cart.table === code && cart.state === 'open';

/** Everybody at a table shares one cart; the first to come opens it. */
export function joinTable(req: ShopRequest, link: Json): Cart {
  const { shop, customer } = req;
  const table = ensureFound(shop.tables.find(({ code }) => code === link.u));
  if (table.rule === 'order to claim') throw new ErrorResponse(21014);
  if (table.rule === 'closed') {
    // Whoever opens the link may have a cart of their own, which is not meant.
    throw new ErrorResponse(21015, { message: defineText('This table is closed.', '此枱的點餐已結束。') });
  }
  if (table.rule === 'members only' && !customer) throw new ErrorResponse(20009);
  return (
    shop.carts.find(isOpenAt(table.code)) ??
    createCart(shop, 'dine_in', {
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
    } = req.getPayload('assistanceRequest');
    ensureFound(operationReasons.find(({ id }) => id === assistanceReasonId));
    const call = {
      id: shop.nextId('call'),
      cartId: ensureFound(shop.carts.find(({ id }) => id === cartId)).id,
      storeId: ensureFound(shop.stores.find(({ id }) => id === storeId)).id,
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

import { operationReasons } from '../seed/tables';
import { createCart } from '../state/carts';
import type { Cart } from '../state/records';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/**
 * Returns the parameters of the table link from the cart payload. The name of the payload's field depends on
 * the type of link, so this function looks for an object with the table code `u`.
 */
export const findTableLink = (cartPayload: Json): Json =>
  Object.values(cartPayload).find((value: Json) => value?.u !== undefined);

export const isOpenCartOfTable = (tableCode: string) => (cart: Cart) =>
  cart.table === tableCode && cart.state === 'open';

/** Returns the cart that all diners at the table share. Creates the cart for the first diner. */
export function joinTable(req: ShopRequest, tableLink: Json): Cart {
  const { shop, customer } = req;
  const table = ensureFound(shop.tables.find(({ code }) => code === tableLink.u));
  if (table.access === 'order to claim') throw new ErrorResponse(21014);
  if (table.access === 'closed') {
    // Replace the default message "This cart is closed", because customers could think that the message
    // refers to their own cart.
    throw new ErrorResponse(21015, { message: defineText('This table is closed.', '此枱的點餐已結束。') });
  }
  if (table.access === 'members only' && !customer) throw new ErrorResponse(20009);
  return (
    shop.carts.find(isOpenCartOfTable(table.code)) ??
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
  'GET operation_reasons': (req) => paginate(req, 'operationReasons', operationReasons),
  'POST assistance_requests': (req) => {
    const { shop, customer, deviceId: device } = req;
    const {
      cartId,
      storeId,
      assistanceReasonId,
      assistanceReasonRemark = '',
    } = req.getPayload('assistanceRequest');
    ensureFound(operationReasons.find(({ id }) => id === assistanceReasonId));
    const serviceCall = {
      id: shop.nextId('call'),
      cartId: ensureFound(shop.carts.find(({ id }) => id === cartId)).id,
      storeId: ensureFound(shop.stores.find(({ id }) => id === storeId)).id,
      assistanceReasonId,
      assistanceReasonRemark: String(assistanceReasonRemark),
      userId: customer?.id ?? null,
      device: device ?? null,
      attended: false,
    };
    shop.serviceCalls.unshift(serviceCall);
    const { userId, device: callDevice, attended, ...assistanceRequest } = serviceCall;
    return { assistanceRequest };
  },
};

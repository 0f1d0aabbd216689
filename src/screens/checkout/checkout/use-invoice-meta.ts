import { useRef } from 'react';
import { alertErrorMessage, handleErrorMsg } from '@/helpers/errors';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { InvoiceError } from './checkout-rules';
import type { MetaChange } from './meta-invoice/invoice-rules';
import type { MetaInvoiceHandle } from './meta-invoice/MetaInvoiceController';
import type { CartWrites } from './use-cart-writes';

/** Checkout's side of the e-invoice block: its writes, and the error that holds the order back. */
export function useInvoiceMeta({ write }: CartWrites) {
  const invoiceBlock = useRef<MetaInvoiceHandle>(null);
  const invoiceError = useRef<InvoiceError>(undefined);

  async function onAddCartMeta(change: MetaChange) {
    const before = invoiceError.current;
    const next = await write('meta', ({ cartId }) => CheckoutService.addCartMeta({ cartId, ...change }), {
      onFailure(failure) {
        alertErrorMessage(failure);
        // The cart still holds the earlier invoice, which must not be ordered in place of the one on screen.
        invoiceError.current ??= { type: 'tw_invoice_type', message: handleErrorMsg(failure) };
      },
    });
    // An error that was reported meanwhile concerns later input.
    if (next && invoiceError.current === before) invoiceError.current = undefined;
    return Boolean(next);
  }

  return {
    invoiceBlock,
    invoiceError,
    onAddCartMeta,
    onMetaInvoiceError(error: InvoiceError) {
      invoiceError.current = error;
    },
  };
}

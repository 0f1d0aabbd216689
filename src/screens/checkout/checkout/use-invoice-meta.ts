import { useRef } from 'react';
import { alertErrorMessage, handleErrorMsg } from '@/helpers/errors';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { InvoiceError } from './checkout-rules';
import type { MetaChange } from './meta-invoice/invoice-rules';
import type { MetaInvoiceHandle } from './meta-invoice/MetaInvoiceController';
import type { CartWrites } from './use-cart-writes';

/** Saves the e-invoice in the cart, and keeps the error that prevents the order. */
export function useInvoiceMeta({ write }: CartWrites) {
  const invoiceFormRef = useRef<MetaInvoiceHandle>(null);
  const invoiceError = useRef<InvoiceError>(undefined);

  async function onAddCartMeta(change: MetaChange) {
    const previousError = invoiceError.current;
    const updatedCart = await write(
      'meta',
      ({ cartId }) => CheckoutService.addCartMeta({ cartId, ...change }),
      {
        onFailure(failure) {
          alertErrorMessage(failure);
          // Prevent the order, since the cart still has the previous invoice instead of the one on the screen.
          invoiceError.current ??= { type: 'tw_invoice_type', message: handleErrorMsg(failure) };
        },
      },
    );
    // Keep an error that was reported in the meantime, since it belongs to newer input.
    if (updatedCart && invoiceError.current === previousError) invoiceError.current = undefined;
    return Boolean(updatedCart);
  }

  return {
    invoiceFormRef,
    invoiceError,
    onAddCartMeta,
    onMetaInvoiceError(error: InvoiceError) {
      invoiceError.current = error;
    },
  };
}

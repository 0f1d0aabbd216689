import { validateSku } from './sku-check';

/** What checkout asks of the server, and whether a product may be ordered at all. */
export const CheckoutService = { validateSku };

/*
 * Keeps the customer's invoice input in local state and saves it to the cart through
 * `onAddCartMeta`. A selected option is saved at once, typed text on blur or when the parent calls
 * `flush`. A different address also triggers a save, because it is stored with the invoice. Input
 * is validated before each save.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Cart, DeliveryAddress, MetaDefinition } from '@/core/records';
import type { InvoiceError } from '../checkout-rules';
import {
  formatInvoiceAddress,
  getEditableDefinitions,
  getInvoiceFields,
  getInvoiceValues,
  type InvoiceKey,
  type InvoiceMetaChange,
  type InvoiceValues,
  prepareInvoiceChange,
} from './invoice-rules';
import { MetaInvoiceView } from './MetaInvoiceView';

export interface MetaInvoiceHandle {
  /** Saves the customer's input if it is not in the cart yet. */
  flush: () => Promise<void>;
}

export interface MetaInvoiceProps {
  ref?: Ref<MetaInvoiceHandle>;
  cart: Cart;
  selectedAddress?: DeliveryAddress;
  /** Resolves to true if the change was saved. */
  onAddCartMeta: (change: InvoiceMetaChange) => Promise<boolean>;
  onError?: (error: InvoiceError) => void;
  onPressAddressItem: (kind: 'invoice') => void;
}

/** Renders the form for the Taiwan e-invoice, which is stored in `cart.meta`. */
export function MetaInvoiceController(props: MetaInvoiceProps & { metaDefinitions: MetaDefinition[] }) {
  const { ref, cart, selectedAddress, onAddCartMeta, onError } = props;
  // Computed only on mount, like `values` below, so a reloaded cart doesn't overwrite the
  // customer's input.
  const [definitions] = useState(() => getEditableDefinitions(props.metaDefinitions));
  const [values, setValues] = useState(() => getInvoiceValues(cart));
  const [error, setError] = useState<InvoiceError>();
  const hasUnsavedChangesRef = useRef(false);

  async function saveInvoice(newValues: InvoiceValues) {
    if (!selectedAddress) return;
    const { error, change } = prepareInvoiceChange(newValues, selectedAddress, definitions);
    // Clear the flag before the request, so that text typed while it runs can set it again. A
    // failed save sets it again too, so that the next `flush` retries.
    hasUnsavedChangesRef.current = false;
    setError(error);
    if (error) onError?.(error);
    if (change && !(await onAddCartMeta(change))) hasUnsavedChangesRef.current = true;
  }

  const flush = async () => (hasUnsavedChangesRef.current ? saveInvoice(values) : undefined);
  // Without a dependency list, the handle is renewed with each render, so `flush` sees the latest
  // `values`.
  useImperativeHandle(ref, () => ({ flush }));

  const addressKey = selectedAddress && `${selectedAddress.id} ${formatInvoiceAddress(selectedAddress)}`;
  const lastAddressKeyRef = useRef(
    `${values.tw_invoice_delivery_address_id} ${values.tw_invoice_delivery_address_str}`,
  );
  // Saves once per new key. Editing an address changes its key even if the ID stays the same. If
  // no invoice type is selected yet, the address is saved later, together with the type.
  useEffect(() => {
    if (!addressKey || addressKey === lastAddressKeyRef.current) return;
    lastAddressKeyRef.current = addressKey;
    if (values.tw_invoice_type) void saveInvoice(values);
  });

  function onChange(key: InvoiceKey, value: string) {
    hasUnsavedChangesRef.current = true;
    setError(undefined);
    setValues((previousValues) => ({ ...previousValues, [key]: value }));
  }

  return (
    <MetaInvoiceView
      selectedAddress={selectedAddress}
      definitions={definitions}
      fields={getInvoiceFields(values.tw_invoice_type, definitions)}
      values={values}
      error={error}
      onPressAddress={() => props.onPressAddressItem('invoice')}
      onChange={onChange}
      onBlur={flush}
      onSelect={(key, value) => {
        onChange(key, value);
        // Pass the new value explicitly, because `values` still holds the state of the current
        // render.
        void saveInvoice({ ...values, [key]: value });
      }}
    />
  );
}

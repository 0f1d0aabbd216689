import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Cart, DeliveryAddress, MetaDefinition } from '@/core/records';
import type { InvoiceError } from '../checkout-rules';
import {
  formatInvoiceAddress,
  getEditableDefinitions,
  getFieldsOfType,
  getInvoiceValues,
  type InvoiceKey,
  type InvoiceValues,
  type MetaChange,
  prepareInvoiceChange,
} from './invoice-rules';
import { MetaInvoiceView } from './MetaInvoiceView';

export interface MetaInvoiceHandle {
  /** Saves entries that are not in the cart yet. */
  flush: () => Promise<void>;
}

export interface MetaInvoiceProps {
  ref?: Ref<MetaInvoiceHandle>;
  cart: Cart;
  selectedAddress?: DeliveryAddress;
  /** Resolves to whether the change was saved. */
  onAddCartMeta: (change: MetaChange) => Promise<boolean>;
  onError?: (error: InvoiceError) => void;
  onPressAddressItem: (kind: 'invoice') => void;
}

/** The form for the Taiwan e-invoice, which is stored in the cart's meta. */
export function MetaInvoiceController(props: MetaInvoiceProps & { metaDefinitions: MetaDefinition[] }) {
  const { ref, cart, selectedAddress, onAddCartMeta, onError } = props;
  const [definitions] = useState(() => getEditableDefinitions(props.metaDefinitions));
  const [values, setValues] = useState(() => getInvoiceValues(cart));
  const [error, setError] = useState<InvoiceError>();
  const isUnsavedRef = useRef(false);

  async function submit(entries: InvoiceValues) {
    if (!selectedAddress) return;
    const { error, change } = prepareInvoiceChange(entries, selectedAddress, definitions);
    isUnsavedRef.current = false;
    setError(error);
    if (error) onError?.(error);
    if (change && !(await onAddCartMeta(change))) isUnsavedRef.current = true;
  }

  const flush = async () => (isUnsavedRef.current ? submit(values) : undefined);
  useImperativeHandle(ref, () => ({ flush }));

  const addressKey = selectedAddress && `${selectedAddress.id} ${formatInvoiceAddress(selectedAddress)}`;
  const lastAddressKeyRef = useRef(
    `${values.tw_invoice_delivery_address_id} ${values.tw_invoice_delivery_address_str}`,
  );
  useEffect(() => {
    if (!addressKey || addressKey === lastAddressKeyRef.current) return;
    lastAddressKeyRef.current = addressKey;
    if (values.tw_invoice_type) void submit(values);
  });

  function onChange(key: InvoiceKey, value: string) {
    isUnsavedRef.current = true;
    setError(undefined);
    setValues((previousValues) => ({ ...previousValues, [key]: value }));
  }

  return (
    <MetaInvoiceView
      selectedAddress={selectedAddress}
      definitions={definitions}
      fields={getFieldsOfType(values.tw_invoice_type, definitions)}
      values={values}
      error={error}
      onPressAddress={() => props.onPressAddressItem('invoice')}
      onChange={onChange}
      onBlur={flush}
      onSelect={(key, value) => {
        onChange(key, value);
        void submit({ ...values, [key]: value });
      }}
    />
  );
}

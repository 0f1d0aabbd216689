import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Cart, DeliveryAddress, MetaDefinition } from '@/core/records';
import type { InvoiceError } from '../checkout-rules';
import {
  addressText,
  editableDefinitions,
  fieldsOf,
  type InvoiceKey,
  type InvoiceValues,
  type MetaChange,
  submissionOf,
  valuesOf,
} from './invoice-rules';
import { MetaInvoiceView } from './MetaInvoiceView';

export interface MetaInvoiceHandle {
  /** Submits the entries that the cart does not hold yet. */
  flush: () => Promise<void>;
}

export interface MetaInvoiceProps {
  ref?: Ref<MetaInvoiceHandle>;
  cart: Cart;
  selectedAddress?: DeliveryAddress;
  /** Resolves with whether the cart took the change. */
  onAddCartMeta: (change: MetaChange) => Promise<boolean>;
  onError?: (error: InvoiceError) => void;
  onPressAddressItem: (kind: 'invoice') => void;
}

/** The Taiwan e-invoice of the order, which is kept in the cart's meta. */
export function MetaInvoiceController(props: MetaInvoiceProps & { metaDefinitions: MetaDefinition[] }) {
  const { ref, cart, selectedAddress, onAddCartMeta, onError } = props;
  const [definitions] = useState(() => editableDefinitions(props.metaDefinitions));
  const [values, setValues] = useState(() => valuesOf(cart));
  const [error, setError] = useState<InvoiceError>();
  const isUnsaved = useRef(false);

  async function submit(entries: InvoiceValues) {
    if (!selectedAddress) return;
    const { error, change } = submissionOf(entries, selectedAddress, definitions);
    isUnsaved.current = false;
    setError(error);
    if (error) onError?.(error);
    if (change && !(await onAddCartMeta(change))) isUnsaved.current = true;
  }

  const flush = async () => (isUnsaved.current ? submit(values) : undefined);
  useImperativeHandle(ref, () => ({ flush }));

  const address = selectedAddress && `${selectedAddress.id} ${addressText(selectedAddress)}`;
  const lastAddress = useRef(
    `${values.tw_invoice_delivery_address_id} ${values.tw_invoice_delivery_address_str}`,
  );
  useEffect(() => {
    if (!address || address === lastAddress.current) return;
    lastAddress.current = address;
    if (values.tw_invoice_type) void submit(values);
  });

  function onChange(key: InvoiceKey, value: string) {
    isUnsaved.current = true;
    setError(undefined);
    setValues((all) => ({ ...all, [key]: value }));
  }

  return (
    <MetaInvoiceView
      selectedAddress={selectedAddress}
      definitions={definitions}
      fields={fieldsOf(values.tw_invoice_type, definitions)}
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

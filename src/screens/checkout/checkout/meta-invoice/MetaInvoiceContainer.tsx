/*
 * Reads the meta definitions from the app store and passes them to the invoice form with the
 * props.
 */
import { useAppSelector } from '@/core/store';
import { MetaInvoiceController, type MetaInvoiceProps } from './MetaInvoiceController';

export function MetaInvoice(props: MetaInvoiceProps) {
  const metaDefinitions = useAppSelector(({ metaDefinitions }) => metaDefinitions.metaDefinitions);
  return <MetaInvoiceController {...props} metaDefinitions={metaDefinitions} />;
}

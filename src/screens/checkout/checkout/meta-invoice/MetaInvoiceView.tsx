/*
 * Renders the invoice address card and, once an address is selected, the invoice type with the
 * fields that belong to it. It keeps no state: values and errors come in through the props, and
 * input goes back through the callbacks. Selectors report through `onSelect`, which saves at once.
 * Text fields report each edit through `onChange` and leave the saving to `onBlur`.
 */
import { View } from 'react-native';
import { FormInput } from '@/components/forms/form-input';
import { TextField, type TextFieldProps } from '@/components/forms/text-field';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { DeliveryAddress } from '@/core/records';
import { AddressCard, Card } from '../cards/Card';
import type { InvoiceError } from '../checkout-rules';
import { checkoutStyles as styles } from '../styles';
import type { DefinitionsByKey, InvoiceKey, InvoiceValues } from './invoice-rules';

interface MetaInvoiceViewProps {
  selectedAddress?: DeliveryAddress;
  /** The definitions of the editable fields. */
  definitions: DefinitionsByKey;
  /** The fields of the selected invoice type. */
  fields: InvoiceKey[];
  values: InvoiceValues;
  /**
   * Belongs to a single field. Each field compares `type` with its own name and shows the message
   * only if they match.
   */
  error?: InvoiceError;
  onPressAddress: () => void;
  /**
   * Must store the value as well as save it, because selectors call neither `onChange` nor
   * `onBlur`.
   */
  onSelect: (key: InvoiceKey, value: string) => void;
  onChange: (key: InvoiceKey, value: string) => void;
  onBlur: () => void;
}

const KEY_PREFIX = 'screens.checkout.metaInvoice';

export function MetaInvoiceView(props: MetaInvoiceViewProps) {
  // `fields` is already limited to fields with an editable definition. It doesn't include the
  // invoice type, so the type's definition is checked separately below.
  const { selectedAddress, definitions, fields, values } = props;
  return (
    <>
      <AddressCard kind="invoice" address={selectedAddress} onPress={props.onPressAddress} />
      {selectedAddress && (
        <Card title={t(`${KEY_PREFIX}.type.title`)}>
          <View style={styles().invoiceFields}>
            {definitions.tw_invoice_type && <SelectField {...props} name="tw_invoice_type" />}
            {values.tw_invoice_type === 'triplicate' && fields.length > 0 && (
              <Text role="heading" aria-level={3} style={styles().name}>
                {t(`${KEY_PREFIX}.invoiceOptions.title`)}
              </Text>
            )}
            {fields.map((name) =>
              name === 'tw_invoice_donate' ? (
                <SelectField key={name} {...props} name={name} />
              ) : (
                <InvoiceTextField key={name} {...props} name={name} />
              ),
            )}
          </View>
        </Card>
      )}
    </>
  );
}

/**
 * The fields receive all props of the view, and `name` tells them which definition, value and
 * error to pick.
 */
type FieldProps = MetaInvoiceViewProps & { name: InvoiceKey };

function SelectField({ name, definitions, values, error, onSelect }: FieldProps) {
  const { fieldName, metaDefinitionValueListItems } = definitions[name] ?? {};
  // Offers only values that are explicitly enabled, so an item without the `enabled` flag is left
  // out. If no option remains, the selector is still shown but can't be edited.
  const options = (metaDefinitionValueListItems ?? [])
    .filter(({ enabled }) => enabled === true)
    .map((item) => ({ name: item.name ?? '', value: item.value }));
  // The invoice type uses translated texts from the app. Other selectors take their title from the
  // definition and have no placeholder.
  const isInvoiceType = name === 'tw_invoice_type';
  return (
    <FormInput
      inputType="selector"
      title={isInvoiceType ? t(`${KEY_PREFIX}.type.title`) : (fieldName ?? '')}
      placeholder={isInvoiceType ? t(`${KEY_PREFIX}.type.placeholder`) : undefined}
      list={options}
      value={values[name]}
      isFieldRequired
      isEditable={options.length > 0}
      errors={error?.type === name ? error.message : undefined}
      onChange={(value) => onSelect(name, value)}
    />
  );
}

/**
 * Renders a field that the customer types into. `onChange` only updates the input, so that a
 * half-typed value isn't validated or sent to the server before the field loses focus.
 */
function InvoiceTextField({ name, definitions, values, error, onChange, onBlur }: FieldProps) {
  // Settings that differ between the text fields. A field that isn't listed here still works, but
  // has no label or placeholder.
  const propsByField: Partial<Record<InvoiceKey, TextFieldProps>> = {
    tw_invoice_uniform_sn: {
      label: t(`${KEY_PREFIX}.invoiceOptions.uniformSn`),
      keyboardType: 'number-pad',
      maxLength: 8,
    },
    tw_invoice_title: { label: t(`${KEY_PREFIX}.invoiceOptions.invoiceTitle`) },
    tw_invoice_electronic_mobile_barcode: {
      placeholder: definitions[name]?.fieldName ?? '',
      autoCapitalize: 'characters',
    },
  };
  return (
    <TextField
      {...propsByField[name]}
      required
      value={values[name] ?? ''}
      errors={error?.type === name ? error.message : undefined}
      onChange={(text) => onChange(name, text)}
      onBlur={() => onBlur()}
    />
  );
}

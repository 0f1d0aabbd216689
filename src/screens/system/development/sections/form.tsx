/*
 * Renders a registration form from plain field records and displays the submitted values as JSON.
 * The records supply the inputs and also decide which fields get a required rule; useFieldForm
 * joins them with the validation rules and the submit handler. The form runs inside a navigator
 * context of its own, so choosing a country works without leaving the page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Field, type FieldRecord } from '@/components/forms/field';
import { useFieldForm } from '@/components/forms/field-form';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { NavigatorContext } from '@/core/navigator';
import { wait } from '@/helpers/utils';
import { createRequiredRule, getUserValidationSchema } from '@/helpers/validation';
import { fakeCountryNavigator } from '../fake-country-navigator';
import { Sample } from '../Sample';

/**
 * Builds the translation key from field and property: 'email' and 'label' give
 * screens.register.formField.email.label. The field name is handed over as the default value, and
 * min fills a placeholder in texts that mention a minimum.
 */
const getFieldText = (name: string, key: string) =>
  t(`screens.register.formField.${name}.${key}`, { defaultValue: name, min: '8' });

const CURRENT_YEAR = new Date().getFullYear();
/**
 * Limits birthdays to 1 January of the years 100 and 13 years back. In 2030 that would be 1
 * January 1930 to 1 January 2017; month 0 is January.
 */
const BIRTHDAY_RANGE = {
  minimumDate: new Date(CURRENT_YEAR - 100, 0, 1),
  maximumDate: new Date(CURRENT_YEAR - 13, 0, 1),
};

function createRegistrationFields(): FieldRecord[] {
  const fieldRecords: FieldRecord[] = [
    { name: 'firstName', required: true },
    { name: 'lastName', required: true },
    { name: 'email', type: 'email', required: true },
    { name: 'password', type: 'newPassword', required: true },
    { name: 'phone', type: 'phone', required: true, value: { countryCallingCode: '+852', phoneNumber: '' } },
    { name: 'token', type: 'pincode' },
    {
      name: 'salutation',
      type: 'select',
      required: true,
      options: ['mr', 'mrs', 'ms'].map((value) => ({
        value,
        name: getFieldText('salutation', `options.${value}`),
      })),
    },
    { name: 'dateOfBirth', type: 'datepicker', options: BIRTHDAY_RANGE },
    {
      name: 'dateByParts',
      label: getFieldText('dateOfBirth', 'label'),
      type: 'datepicker',
      options: { ...BIRTHDAY_RANGE, inputFormat: ['D', 'MMM', 'YYYY'] },
    },
    {
      name: 'remarks',
      label: t('screens.returnRequest.itemOption.remarks.title'),
      placeholder: '',
      type: 'textarea',
      numberOfLine: 3,
    },
  ];
  // The record is spread after the translated defaults, so its own label or placeholder wins. That
  // is how dateByParts borrows the label of dateOfBirth and remarks keeps an empty placeholder.
  // The terms checkbox is added after the mapping because it uses an HTML label instead.
  return [
    ...fieldRecords.map((record) => ({
      label: getFieldText(record.name!, 'label'),
      placeholder: getFieldText(record.name!, 'placeholder'),
      ...record,
    })),
    {
      name: 'metaUserAgreementTerms',
      type: 'checkbox',
      required: true,
      htmlLabel: { html: getFieldText('metaUserAgreementTerms', 'htmlLabel'), onLinkPress: () => {} },
    },
  ];
}

export function FormSection() {
  const [submittedValues, setSubmittedValues] = useState('');
  const fields = createRegistrationFields();
  const form = useFieldForm({
    fields,
    rules: () => {
      const rules = getUserValidationSchema({
        getText: (name, rule) => getFieldText(name, `errors.${rule}`),
      });
      // Puts the required rule ahead of the schema's rules for the same field and keeps those, or
      // starts a new list where the schema has none.
      for (const { name = '', required: isRequired } of fields) {
        if (isRequired)
          rules[name] = [
            createRequiredRule(() => getFieldText(name, 'errors.required')),
            ...(rules[name] ?? []),
          ];
      }
      // Must follow the loop, since it replaces the rules set there for this checkbox. Only the
      // value true passes, so an unticked box gives the required error.
      rules.metaUserAgreementTerms = [
        (value) => (value === true ? undefined : getFieldText('metaUserAgreementTerms', 'errors.required')),
      ];
      return rules;
    },
    async onSubmit(values) {
      // Stands in for a server request, so that the submission takes half a second before the
      // values appear.
      await wait(500);
      setSubmittedValues(JSON.stringify(values, null, 2));
    },
  });
  // Components below that read NavigatorContext get the fake navigator, which answers a navigate
  // call at once by passing the United Kingdom to onSelectCountry, if given. The rest of the app
  // keeps its own navigator.
  return (
    <NavigatorContext value={fakeCountryNavigator}>
      <Sample
        testID="form"
        name="Field and useFieldForm: a form rendered from field records"
        style={{ marginHorizontal: -16 }}
      >
        {form.fields.map((field) => (
          <Field key={field.name} {...field} />
        ))}
        <View style={{ padding: 20 }}>
          <Button
            fullWidth
            title={t('ui.footerView.title')}
            loading={form.isSubmitting}
            onPress={form.submit}
          />
        </View>
        {submittedValues ? <Text testID="sent">{submittedValues}</Text> : null}
      </Sample>
    </NavigatorContext>
  );
}

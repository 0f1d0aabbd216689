/*
 * Shows the deletion form with a description above it, a note and two buttons. The parent supplies
 * the field state and both callbacks, and this view adapts only the `reason` field. While
 * `loading` is set, both buttons are disabled, so they can neither submit the form twice nor
 * cancel it halfway.
 */
import { Button } from '@/components/buttons/button';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import styles from './styles';

export interface DeleteUserAccountViewProps {
  fields: FieldProps[];
  isValid: boolean;
  loading: boolean;
  onSubmit: () => void;
  onCancel: () => void;
}

/** Makes the Enter key insert a line break. By default, it would submit the form and delete the account. */
const getReasonProps = (field: FieldProps): FieldProps => ({
  ...field,
  fieldContainerStyle: styles().reasonField,
  returnKeyType: 'default',
  onSubmitEditing: undefined,
});

export function DeleteUserAccountView({
  fields,
  isValid,
  loading,
  onSubmit,
  onCancel,
}: DeleteUserAccountViewProps) {
  // `getReasonProps` spreads the field first, so its own three values win over those from the
  // form.
  return (
    <FormPage
      header={<Text style={styles().description}>{t('screens.deleteUserAccount.description')}</Text>}
      fields={fields.map((field) => (field.name === 'reason' ? getReasonProps(field) : field))}
    >
      <Text style={styles().note}>{t('screens.deleteUserAccount.beforeContinueNote')}</Text>
      <Button
        title={t('screens.deleteUserAccount.buttons.continue')}
        disabled={loading || !isValid}
        loading={loading}
        onPress={onSubmit}
      />
      <Button
        outlined
        title={t('screens.deleteUserAccount.buttons.cancel')}
        disabled={loading}
        onPress={onCancel}
      />
    </FormPage>
  );
}

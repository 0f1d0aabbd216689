/*
 * Shows the profile fields with one save button below them, driven entirely by props.
 */
import { Button } from '@/components/buttons/button';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { t } from '@/core/locale';

export interface ProfileEditViewProps {
  fields: FieldProps[];
  canSubmit: boolean;
  submitting: boolean;
  onSubmit: () => void;
  /**
   * Passed to the button as `onDisabledPress`, so that a press without effect can still explain
   * what is missing.
   */
  onDisabledSubmit: () => void;
}

export function ProfileEditView({
  fields,
  canSubmit,
  submitting,
  onSubmit,
  onDisabledSubmit,
}: ProfileEditViewProps) {
  return (
    <FormPage fields={fields}>
      <Button
        title={t('screens.profileEdit.footerButton.title')}
        disabled={!canSubmit || submitting}
        loading={submitting}
        onPress={onSubmit}
        onDisabledPress={onDisabledSubmit}
      />
    </FormPage>
  );
}

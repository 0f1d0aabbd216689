import { Button } from '@/components/buttons/button';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { t } from '@/core/locale';

export interface PasswordForgotViewProps {
  fields: FieldProps[];
  saving: boolean;
  onSubmit: () => void;
}

export function PasswordForgotView({ fields, saving, onSubmit }: PasswordForgotViewProps) {
  return (
    <FormPage isModal fields={fields}>
      <Button
        title={t('screens.passwordForgot.buttons.reset')}
        disabled={saving}
        loading={saving}
        onPress={onSubmit}
      />
    </FormPage>
  );
}

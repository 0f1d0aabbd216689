import { Keyboard } from 'react-native';
import { createResetPasswordRequest } from '@/api/endpoints/sign-in';
import { useRequestScope } from '@/api/scope';
import { useFieldForm } from '@/components/forms/field-form';
import { createUserRules, getFieldTexts } from '@/components/forms/user-form/user-rules';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { escapeHtml } from '@/helpers/html';
import { PasswordForgotView } from './PasswordForgotView';

const KEY_PREFIX = 'screens.passwordForgot.modalDialog.requestSuccess';

export function PasswordForgotController() {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const fields = [
    {
      name: 'email',
      type: 'email',
      required: true,
      label: t('screens.passwordForgot.formField.email.label'),
    },
  ];
  const form = useFieldForm({
    fields,
    rules: () => createUserRules(fields, getFieldTexts('register')),
    async onSubmit({ email }) {
      Keyboard.dismiss();
      await createResetPasswordRequest({ email }, scope);
      navigator.navigate('ModalDialog', {
        title: t(`${KEY_PREFIX}.title`),
        html: t(`${KEY_PREFIX}.html`, { email: escapeHtml(email) }),
        htmlTagsStylesOverride: { p: { textAlign: 'center' } },
        buttons: [{ text: t(`${KEY_PREFIX}.buttons.dismiss`), primary: true, onPress: navigator.back }],
      });
    },
  });
  return <PasswordForgotView fields={form.fields} saving={form.isSubmitting} onSubmit={form.submit} />;
}

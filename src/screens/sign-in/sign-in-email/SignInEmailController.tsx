import { Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useFieldForm } from '@/components/forms/field-form';
import { createUserRules, getFieldTexts } from '@/components/forms/user-form/user-rules';
import { useAction } from '@/components/hooks/action';
import { useNavigator } from '@/core/navigator';
import { AccountService } from '@/services/account/account-service';
import { type Destination, signIn } from '@/services/account/sign-in';
import { requestVerificationCode } from '@/services/account/verification';
import { SignInEmailView } from './SignInEmailView';

const fieldTexts = getFieldTexts('register');

export function SignInEmailController({ attemptedPathAndParams }: { attemptedPathAndParams: Destination }) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const approachCodes = AccountService.getSupportedLoginApproaches().map(({ code }) => code);
  const supportPassword = approachCodes.includes('email');
  const supportEmailToken = approachCodes.includes('email_and_email_token');

  const fields = (supportPassword ? ['email', 'password'] : ['email']).map((name) => ({
    name,
    type: name,
    label: fieldTexts.label(name),
    placeholder: fieldTexts.placeholder(name),
    required: true,
  }));
  const form = useFieldForm({
    fields,
    rules: () => createUserRules(fields, fieldTexts),
    onSubmit({ email, password }) {
      Keyboard.dismiss();
      // Without a password field, there is no sign-in button, but the keyboard's submit key still submits the
      // form. Send a verification code in that case.
      if (!supportPassword) return supportEmailToken && onSendEmailToken();
      return signIn(
        { approach: 'email', email, password },
        { destination: attemptedPathAndParams, scope, setsLoading: true, trackingParams: {} },
      );
    },
  });
  const email: string = form.values.email ?? '';

  const [onSendEmailToken, isSendingCode] = useAction(async () => {
    Keyboard.dismiss();
    await requestVerificationCode('email', email, scope);
    navigator.navigate('EmailTokenAuthentication', { email, attemptedPathAndParams });
  });

  return (
    <SignInEmailView
      fields={form.fields}
      hasEmail={email !== ''}
      supportPassword={supportPassword}
      supportEmailToken={supportEmailToken}
      isSigningIn={form.isSubmitting}
      isSendingCode={isSendingCode}
      onSubmit={form.submit}
      onSendEmailToken={onSendEmailToken}
      onForgetPassword={() => navigator.navigate('PasswordForgot')}
    />
  );
}

import { connectSmsEvent } from '@/components/layout/screen-wrappers/connect-token-event';
import { __CONF__ } from '@/core/config';
import { useRouteParams } from '@/core/navigator';
import { SocialLoginService } from '@/services/account/social-login-service';
import { LoginRegisterController } from './LoginRegisterController';

const ControllerWithSmsEvent = connectSmsEvent(LoginRegisterController);

export function LoginRegisterContainer() {
  const { attemptedPathAndParams, onSkip } = useRouteParams<'LoginRegisterChallenge'>();
  return (
    <ControllerWithSmsEvent
      attemptedPathAndParams={attemptedPathAndParams}
      onSkip={onSkip}
      canChangeAPI={__CONF__.SHOW_API_OPTION}
      canSkip={__CONF__.GUEST_HOME_SHOW_SKIP}
      isFacebookLoginEnabled={SocialLoginService.isEnabled('facebook')}
      isAppleLoginEnabled={SocialLoginService.isEnabled('apple')}
    />
  );
}

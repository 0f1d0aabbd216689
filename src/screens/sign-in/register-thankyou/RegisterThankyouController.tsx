import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import { closeSignIn, type Destination } from '@/services/account/sign-in';
import { RegisterThankyouView } from './RegisterThankyouView';

const GuardedView = connectHandleBackButtonView(RegisterThankyouView);
const stay = () => {};

export function RegisterThankyouController({
  attemptedPathAndParams,
}: {
  attemptedPathAndParams: Destination;
}) {
  return (
    <GuardedView
      handleBackButtonOnPress={stay}
      onContinue={() => closeSignIn(attemptedPathAndParams, 'Account')}
    />
  );
}

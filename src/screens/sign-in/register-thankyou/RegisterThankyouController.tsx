import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import { closeSignIn, type Destination } from '@/services/account/sign-in';
import { RegisterThankyouView } from './RegisterThankyouView';

const ViewWithBackHandler = connectHandleBackButtonView(RegisterThankyouView);
const ignoreBackButton = () => {};

export function RegisterThankyouController({
  attemptedPathAndParams,
}: {
  attemptedPathAndParams: Destination;
}) {
  return (
    <ViewWithBackHandler
      handleBackButtonOnPress={ignoreBackButton}
      onContinue={() => closeSignIn(attemptedPathAndParams, 'Account')}
    />
  );
}

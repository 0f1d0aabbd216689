import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { AssignOrderController } from './AssignOrderController';

export function AssignOrderContainer() {
  const { inAppCameraScanData, data, referenceNumber, skipConfirmation } =
    useRouteParams<'AssignOrderModal'>();
  const isLoggedIn = useAppSelector(({ userProfile }) => !!userProfile.user.isLoggedIn);
  return (
    <AssignOrderController
      rawData={inAppCameraScanData ?? data}
      referenceNumber={referenceNumber}
      skipConfirmation={skipConfirmation === true}
      isLoggedIn={isLoggedIn}
    />
  );
}

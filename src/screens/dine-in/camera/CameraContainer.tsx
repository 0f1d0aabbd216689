/*
 * Reads the login state from the store and the action for unrecognised scans from the route, and
 * passes both to the controller.
 */
import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CameraController } from './CameraController';

export function CameraContainer() {
  const { scanNotRecognizedAction } = useRouteParams<'CameraModal'>();
  const isLoggedIn = useAppSelector(({ userProfile }) => !!userProfile.user.isLoggedIn);
  return <CameraController scanNotRecognizedAction={scanNotRecognizedAction} isLoggedIn={isLoggedIn} />;
}

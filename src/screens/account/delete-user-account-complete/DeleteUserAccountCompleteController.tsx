/*
 * Shows the confirmation after an account deletion and resets the navigation to `MainApp` on
 * continue.
 */
import { useNavigator } from '@/core/navigator';
import { DeleteUserAccountCompleteView } from './DeleteUserAccountCompleteView';

export function DeleteUserAccountCompleteController() {
  const navigator = useNavigator();
  return <DeleteUserAccountCompleteView onContinue={() => navigator.reset('MainApp')} />;
}

import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { refreshPushNotificationCountAction } from '@/services/actions';
import { NotificationsController } from './NotificationsController';

export function NotificationsContainer() {
  const dispatch = useAppDispatch();
  const refreshCount = useCallback(() => void dispatch(refreshPushNotificationCountAction()), [dispatch]);
  // Remount the list after a sign-in, because guests and members have separate inboxes.
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  return <NotificationsController key={userId} refreshCount={refreshCount} />;
}

import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { refreshPushNotificationCountAction } from '@/services/actions';
import { NotificationsController } from './NotificationsController';

export function NotificationsContainer() {
  const dispatch = useAppDispatch();
  const refreshCount = useCallback(() => void dispatch(refreshPushNotificationCountAction()), [dispatch]);
  // Guests have an inbox of their own, which must not stay after they have signed in.
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  return <NotificationsController key={userId} refreshCount={refreshCount} />;
}

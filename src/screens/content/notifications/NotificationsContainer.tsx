import { useCallback } from 'react';
import { useAppDispatch } from '@/core/store';
import { refreshPushNotificationCountAction } from '@/services/actions';
import { NotificationsController } from './NotificationsController';

export function NotificationsContainer() {
  const dispatch = useAppDispatch();
  const refreshCount = useCallback(() => void dispatch(refreshPushNotificationCountAction()), [dispatch]);
  return <NotificationsController refreshCount={refreshCount} />;
}

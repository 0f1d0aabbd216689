import { useEffect, useRef, useState } from 'react';
import { createPushMessageReadRecord, fetchPushMessages } from '@/api/endpoints/push-messages';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { usePagedList } from '@/components/lists/paged-list';
import { logger } from '@/core/logger';
import type { PushMessage } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { isRecent } from '@/helpers/utils';
import { rejectIfSessionExpired } from '@/services/account/member';
import { track } from '@/services/analytics/track';
import { mapPushNotificationPayloadToRoute } from '@/services/linking/deep-links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { moveTodayFirst } from './message-times';
import { NotificationView } from './NotificationView';

const DOUBLE_PRESS_DELAY = 400;

function openMessageLink({ title, customPushNotificationData }: PushMessage) {
  const payload = { ...customPushNotificationData, ...(title && { title }) };
  const route = mapPushNotificationPayloadToRoute(payload);
  const logMissingRoute = () => logger.warn(`Routing failed; make sure route ${payload.type} exists`);
  if (route)
    NavigatorService.navigate({ routeName: route.routeName, params: route.params }).catch(logMissingRoute);
  else logMissingRoute();
}

export function NotificationsController({ refreshCount }: { refreshCount: () => void }) {
  const list = usePagedList('pushMessages', (scope) =>
    rejectIfSessionExpired(fetchPushMessages({}, scope), scope),
  );
  // Re-render every minute to update the relative times, such as "20 minutes ago".
  useMinuteClock();
  const [clickedMessages, setClickedMessages] = useState<number[]>([]);
  const lastPressTimeRef = useRef(Number.NEGATIVE_INFINITY);
  useEffect(refreshCount, [refreshCount]);

  function onItemPress(message: PushMessage) {
    if (isRecent(lastPressTimeRef.current, DOUBLE_PRESS_DELAY)) return;
    lastPressTimeRef.current = Date.now();
    const { id, sentAt, customPushNotificationData } = message;
    openMessageLink(message);
    setClickedMessages((ids) => [...ids, id]);
    // Send this without a request scope, so that the message is marked as read even if the screen closes.
    createPushMessageReadRecord({ id }).then(
      () => {
        refreshCount();
        track('trackReadPushMessage', { id, type: customPushNotificationData?.type, sentAt });
      },
      (failure) => alertErrorMessage(failure),
    );
  }

  return (
    <NotificationView
      list={list}
      messages={moveTodayFirst(list.items)}
      clickedMessages={clickedMessages}
      onItemPress={onItemPress}
    />
  );
}

import { useEffect, useMemo, useRef, useState } from 'react';
import { createPushMessageReadRecord, fetchPushMessages } from '@/api/endpoints/push-messages';
import { usePagedList } from '@/components/lists/paged-list';
import { logger } from '@/core/logger';
import type { PushMessage } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { isRecent } from '@/helpers/utils';
import { rejectIfSessionExpired } from '@/services/account/member';
import { track } from '@/services/analytics/track';
import { mapPushNotificationPayloadToRoute } from '@/services/linking/deep-links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { todayFirst } from './message-times';
import { NotificationView } from './NotificationView';

const DOUBLE_PRESS = 400;

function openTarget({ title, customPushNotificationData }: PushMessage) {
  const payload = { ...customPushNotificationData, ...(title && { title }) };
  const route = mapPushNotificationPayloadToRoute(payload);
  const warn = () => logger.warn(`Routing failed; make sure route ${payload.type} exists`);
  if (route) NavigatorService.navigate({ routeName: route.routeName, params: route.params }).catch(warn);
  else warn();
}

export function NotificationsController({ refreshCount }: { refreshCount: () => void }) {
  const list = usePagedList('pushMessages', (scope) =>
    rejectIfSessionExpired(fetchPushMessages({}, scope), scope),
  );
  const messages = useMemo(() => todayFirst(list.items), [list.items]);
  const [clickedMessages, setClicked] = useState<number[]>([]);
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);
  useEffect(refreshCount, [refreshCount]);

  function onItemPress(message: PushMessage) {
    if (isRecent(pressedAt.current, DOUBLE_PRESS)) return;
    pressedAt.current = Date.now();
    const { id, sentAt, customPushNotificationData } = message;
    openTarget(message);
    setClicked((ids) => [...ids, id]);
    // Sent outside the screen's scope, so that it also counts when the screen closes meanwhile.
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
      status={list.status}
      list={list}
      messages={messages}
      clickedMessages={clickedMessages}
      onItemPress={onItemPress}
    />
  );
}

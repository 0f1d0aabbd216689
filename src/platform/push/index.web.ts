import { ask } from '../alert/queue';
import { device } from '../device';
import { trialServerUrl } from '../trial';
import type { Notification, Push, PushData, Tap } from './types';

type ForegroundHandler = Parameters<Push['onForeground']>[0];

let foregroundHandler: ForegroundHandler = async () => ({ show: true });
const tapListeners = new Set<(tap: Tap) => void>();
let isReceiving = false;

async function showNotification(notification: Notification) {
  if (!(await foregroundHandler(notification)).show) return;
  const { title, body } = notification.content;
  const { button } = await ask({
    title: title ?? undefined,
    message: body ?? undefined,
    buttons: ['Open', 'Close'],
  });
  if (button === 0) for (const listener of [...tapListeners]) listener(notification);
}

/** Receives notifications for this device from the shop server while the page is open. */
async function receiveNotifications() {
  isReceiving = true;
  const deviceId = await device.id();
  let notificationCount = 0;
  function openStream() {
    const eventSource = new EventSource(`${trialServerUrl}/dev/push/${encodeURIComponent(deviceId)}`);
    eventSource.addEventListener('message', (event) => {
      const { title = null, body = null, data } = JSON.parse(event.data) as Partial<Notification['content']>;
      const pushData: PushData = { custom: data };
      notificationCount += 1;
      showNotification({
        identifier: `${deviceId}/${notificationCount}`,
        content: { title, body, data: pushData },
      });
    });
    // Close the stream when the customer leaves the page. Otherwise, a page in the back/forward cache would
    // keep occupying one of the browser's few connections to the server.
    window.addEventListener('pagehide', () => eventSource.close(), { once: true });
  }
  openStream();
  window.addEventListener('pageshow', ({ persisted }) => persisted && openStream());
}

export const push: Push = {
  allowed: async () => false,
  token: async () => null,
  setChannel: async () => {},
  schedule: async () => {},
  cancelScheduled: async () => {},
  dismissVisible: async () => {},
  async setBadge(count) {
    const title = document.title.replace(/^\(\d+\) /, '');
    document.title = count > 0 ? `(${count}) ${title}` : title;
  },
  onForeground(callback) {
    foregroundHandler = callback;
  },
  onTap(listener) {
    tapListeners.add(listener);
    if (trialServerUrl && !isReceiving) receiveNotifications();
    return () => tapListeners.delete(listener);
  },
  lastTap: async () => null,
};

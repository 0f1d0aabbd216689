import { ask } from '../alert/queue';
import { device } from '../device';
import { trialServerUrl } from '../trial';
import type { Notification, Push, PushData, Tap } from './types';

type Decide = Parameters<Push['onForeground']>[0];

let decide: Decide = async () => ({ show: true });
const listeners = new Set<(tap: Tap) => void>();
let isListening = false;

async function show(notification: Notification) {
  if (!(await decide(notification)).show) return;
  const { title, body } = notification.content;
  const { button } = await ask({
    title: title ?? undefined,
    message: body ?? undefined,
    buttons: ['Open', 'Close'],
  });
  if (button === 0) for (const listener of [...listeners]) listener(notification);
}

/** The shop server sends notifications for this device as long as the page is open. */
async function listen() {
  isListening = true;
  const id = await device.id();
  let count = 0;
  function connect() {
    const source = new EventSource(`${trialServerUrl}/dev/push/${encodeURIComponent(id)}`);
    source.addEventListener('message', (event) => {
      const { title = null, body = null, data } = JSON.parse(event.data) as Partial<Notification['content']>;
      const custom: PushData = { custom: data };
      count += 1;
      show({ identifier: `${id}/${count}`, content: { title, body, data: custom } });
    });
    // A page that the browser keeps for its back key would go on using one of the few connections to a server.
    window.addEventListener('pagehide', () => source.close(), { once: true });
  }
  connect();
  window.addEventListener('pageshow', ({ persisted }) => persisted && connect());
}

export const push: Push = {
  allowed: async () => false,
  token: async () => null,
  setChannel: async () => {},
  schedule: async () => {},
  cancelScheduled: async () => {},
  dismissShown: async () => {},
  async setBadge(count) {
    const title = document.title.replace(/^\(\d+\) /, '');
    document.title = count > 0 ? `(${count}) ${title}` : title;
  },
  onForeground(next) {
    decide = next;
  },
  onTap(listener) {
    listeners.add(listener);
    if (trialServerUrl && !isListening) listen();
    return () => listeners.delete(listener);
  },
  lastTap: async () => null,
};

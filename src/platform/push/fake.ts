import type { Channel, Content, Notification, Push, Tap } from './types';

const createInitialState = () => ({
  /** Whether the customer will allow notifications when asked. `isAllowed` is the current permission. */
  willAllow: true,
  isAllowed: false,
  /**
   * The push token, or the error to throw instead. A promise that never settles simulates an offline iPhone,
   * on which the system never responds.
   */
  token: 'push-token' as string | null | Error | Promise<string>,
  badge: 0,
  /** The notifications that are visible in the system's notification centre. */
  visibleNotifications: [] as string[],
  channels: [] as Channel[],
  scheduled: [] as { content: Content; afterSeconds: number; channelId?: string }[],
  lastTap: null as Tap | null,
});

let foregroundHandler: Parameters<Push['onForeground']>[0] | null = null;
const tapListeners = new Set<(tap: Tap) => void>();

export const pushFake = {
  ...createInitialState(),
  /** Delivers a notification while the app is in the foreground. */
  receive: async (notification: Notification) => foregroundHandler?.(notification),
  tap(tap: Tap) {
    for (const listener of [...tapListeners]) listener(tap);
  },
  /**
   * Resets everything except the foreground handler, which the app sets only once, when its modules are
   * imported.
   */
  reset() {
    Object.assign(pushFake, createInitialState());
    tapListeners.clear();
  },
};

export const push: Push = {
  async allowed(ask) {
    if (ask) pushFake.isAllowed ||= pushFake.willAllow;
    return pushFake.isAllowed;
  },
  async token() {
    if (pushFake.token instanceof Error) throw pushFake.token;
    return pushFake.token;
  },
  async setChannel(channel) {
    pushFake.channels.push(channel);
  },
  async schedule(content, afterSeconds, channelId) {
    pushFake.scheduled.push({ content, afterSeconds, channelId });
  },
  async cancelScheduled() {
    pushFake.scheduled = [];
  },
  async dismissVisible() {
    pushFake.visibleNotifications = [];
  },
  async setBadge(count) {
    pushFake.badge = count;
  },
  onForeground(callback) {
    foregroundHandler = callback;
  },
  onTap(listener) {
    tapListeners.add(listener);
    return () => tapListeners.delete(listener);
  },
  async lastTap() {
    const tap = pushFake.lastTap;
    pushFake.lastTap = null;
    return tap;
  },
};

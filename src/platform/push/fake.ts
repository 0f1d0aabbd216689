import type { Channel, Content, Notification, Push, Tap } from './types';

const initial = () => ({
  /** What the person answers to the permission question; `granted` is what holds already. */
  grants: true,
  granted: false,
  /** Pending for good, as on an iPhone without a connection: PushTokenModule.swift answers only when the system does. */
  token: 'push-token' as string | null | Error | Promise<string>,
  badge: 0,
  /** The notifications that the system shows. */
  shown: [] as string[],
  channels: [] as Channel[],
  scheduled: [] as { content: Content; afterSeconds: number; channelId?: string }[],
  lastTap: null as Tap | null,
});

let decide: Parameters<Push['onForeground']>[0] | null = null;
const listeners = new Set<(tap: Tap) => void>();

export const pushFake = {
  ...initial(),
  /** Lets a notification arrive while the application is in front. */
  receive: async (notification: Notification) => decide?.(notification),
  tap(tap: Tap) {
    for (const listener of [...listeners]) listener(tap);
  },
  /** Keeps the foreground handler, which is set once when its module loads. */
  reset() {
    Object.assign(pushFake, initial());
    listeners.clear();
  },
};

export const push: Push = {
  async allowed(ask) {
    if (ask) pushFake.granted ||= pushFake.grants;
    return pushFake.granted;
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
  async dismissShown() {
    pushFake.shown = [];
  },
  async setBadge(count) {
    pushFake.badge = count;
  },
  onForeground(next) {
    decide = next;
  },
  onTap(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  async lastTap() {
    const tap = pushFake.lastTap;
    pushFake.lastTap = null;
    return tap;
  },
};

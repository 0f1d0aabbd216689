export type PushData = Record<string, unknown>;

/** A notification that was received or tapped. */
export interface Notification {
  identifier: string;
  /** On phones, this also contains the system's other fields, such as the subtitle. */
  content: { title: string | null; body: string | null; data?: PushData | null };
  /** The push message on Android. Undefined for notifications that the app has scheduled itself. */
  remoteMessage?: {
    data: PushData | null;
    priority: 'high' | 'default';
    notification: { title: string | null; body: string | null; channelId: string | null } | null;
  };
  /** The complete push payload from the server. Only available on iOS. */
  payload?: PushData;
}

export type Tap = Notification;

export interface Content {
  title?: string | null;
  body?: string | null;
  data?: PushData | null;
  priority?: 'high' | 'default';
}

/** An Android notification channel. It always has the highest importance. */
export interface Channel {
  id: string;
  name: string;
  vibrationPattern: number[];
  lightColor: string;
}

export interface Push {
  /** Returns whether notifications are allowed. With `ask`, prompts customers who have not been asked yet. */
  allowed(ask: boolean): Promise<boolean>;
  /**
   * Returns the system's push token, or `null` if the platform has no notifications. Rejects with the
   * system's error.
   */
  token(): Promise<string | null>;
  setChannel(channel: Channel): Promise<void>;
  schedule(content: Content, afterSeconds: number, channelId?: string): Promise<void>;
  cancelScheduled(): Promise<void>;
  /** Removes all notifications that are still visible in the system's notification centre. */
  dismissVisible(): Promise<void>;
  setBadge(count: number): Promise<void>;
  /**
   * Sets the callback that decides whether to show a notification while the app is in the foreground. The
   * callback is also called for scheduled notifications.
   */
  onForeground(decide: (notification: Notification) => Promise<{ show: boolean }>): void;
  /**
   * Calls `listener` when the customer taps a notification. Each tap is reported only once, either here or by
   * `lastTap`.
   */
  onTap(listener: (tap: Tap) => void): () => void;
  /** Returns the tap that launched the app, if any. */
  lastTap(): Promise<Tap | null>;
}

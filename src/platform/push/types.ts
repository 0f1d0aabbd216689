export type PushData = Record<string, unknown>;

/** A notification as it arrived or was tapped. */
export interface Notification {
  identifier: string;
  /** Title, body, data and whatever else the system tells of its look. */
  content: { title: string | null; body: string | null; data?: PushData | null };
  /** Android: the message that carried it; absent for one that this phone scheduled. */
  remoteMessage?: {
    data: PushData | null;
    priority: 'high' | 'default';
    notification: { title: string | null; body: string | null; channelId: string | null } | null;
  };
  /** iOS: all that the server sent. */
  payload?: PushData;
}

export type Tap = Notification;

export interface Content {
  title?: string | null;
  body?: string | null;
  data?: PushData | null;
  priority?: 'high' | 'default';
}

/** How Android presents a kind of notification. Its importance is always the highest. */
export interface Channel {
  id: string;
  name: string;
  vibrationPattern: number[];
  lightColor: string;
}

export interface Push {
  /** Whether notifications may be shown; with `ask`, prompts a person who has not been asked yet. */
  allowed(ask: boolean): Promise<boolean>;
  /** The system's own token; `null` where there are no notifications. Fails with the system's reason. */
  token(): Promise<string | null>;
  setChannel(channel: Channel): Promise<void>;
  schedule(content: Content, afterSeconds: number, channelId?: string): Promise<void>;
  cancelScheduled(): Promise<void>;
  /** Removes the notifications that the system still shows. */
  dismissShown(): Promise<void>;
  setBadge(count: number): Promise<void>;
  /** Asked for each notification that arrives while the application is in front, scheduled ones included. */
  onForeground(decide: (notification: Notification) => Promise<{ show: boolean }>): void;
  /** Each tap is reported once, here or by `lastTap`. */
  onTap(listener: (tap: Tap) => void): () => void;
  /** The tap that started the application. */
  lastTap(): Promise<Tap | null>;
}

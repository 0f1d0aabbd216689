/** Whether the device is online, or `null` if this is unknown. */
export type ConnectionState = boolean | null;

export interface Connectivity {
  query(): Promise<ConnectionState>;
  /**
   * Subscribes to connection changes. Does not report the current state. Listeners are notified in the order
   * in which they subscribed.
   */
  onChange(listener: (isConnected: ConnectionState) => void): () => void;
}

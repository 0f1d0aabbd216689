export interface Alert {
  title?: string;
  message?: string;
  /** By default, the alert has a single button that closes it. */
  buttons?: { text: string; onPress?: () => void }[];
}

/**
 * Shows an alert above everything else. If another alert is open, phones show the new alert immediately and
 * return to the previous alert afterwards. Browsers show the new alert after the previous alert has closed.
 */
export type ShowAlert = (alert: Alert) => void;

export interface Question {
  title?: string;
  message?: string;
  /** The label of the text field. Without a label, the question has no text field. */
  field?: string;
  buttons: string[];
}

export interface Answer {
  /** The index of the pressed button. */
  button: number;
  text: string;
}

/**
 * The questions that `AlertHost` renders in browsers. On phones, the system renders alerts, so the queue
 * stays empty.
 */
export interface AlertQueue {
  /** The first question in the queue. Each question has its own ID. */
  current(): (Question & { id: number }) | null;
  subscribe(listener: () => void): () => void;
  answer(button: number, text?: string): void;
}

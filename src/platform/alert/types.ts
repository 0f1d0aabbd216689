export interface Alert {
  title?: string;
  message?: string;
  /** Without buttons there is one that only closes the alert. */
  buttons?: { text: string; onPress?: () => void }[];
}

/** Shows an alert above everything. One that is already open is answered first in a browser, and afterwards on a phone. */
export type ShowAlert = (alert: Alert) => void;

export interface Question {
  title?: string;
  message?: string;
  /** The label of a text field. */
  field?: string;
  buttons: string[];
}

export interface Answer {
  /** The index of the pressed button. */
  button: number;
  text: string;
}

/** What the kit's alert host renders. On phones the system renders alerts and the queue stays empty. */
export interface AlertQueue {
  /** Each question has a number of its own. */
  current(): (Question & { id: number }) | null;
  subscribe(listener: () => void): () => void;
  answer(button: number, text?: string): void;
}

export interface Alert {
  title?: string;
  message?: string;
  /** Without buttons there is one that only closes the alert. */
  buttons?: { text: string; onPress?: () => void }[];
}

/** Shows an alert above everything; one that is already open is answered first. */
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

/** What the kit's alert host draws. On phones the system draws alerts and the queue stays empty. */
export interface AlertQueue {
  current(): Question | null;
  subscribe(listener: () => void): () => void;
  answer(button: number, text?: string): void;
}

export interface ToastMessage {
  key: string | number;
  message: string;
  /** "default" fills the width; the others are as wide as their text. */
  type?: 'default' | 'thin' | 'pill';
  /** The colours. */
  state?: 'default' | 'warning' | 'error';
  hostName?: string;
}

export interface ToastMessage {
  key: string | number;
  message: string;
  /** "default" fills the width. The other types are as wide as their text. */
  type?: 'default' | 'thin' | 'pill';
  /** Selects the colours of the toast. */
  state?: 'default' | 'warning' | 'error';
  hostName?: string;
}

export interface ToastMessage {
  key: string | number;
  message: string;
  /** The shape: as wide as there is space, or as wide as its text. */
  type?: 'default' | 'thin' | 'pill';
  /** The colours. */
  state?: 'default' | 'warning' | 'error';
  hostName?: string;
}

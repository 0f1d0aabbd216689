export type PictureSource = 'camera' | 'library';

/** `uri` and `base64` hold the same bytes. */
export interface Picture {
  uri: string;
  type: string;
  fileName: string;
  base64: string;
}

export interface PictureOptions {
  /** From 0 to 1. */
  quality?: number;
  /** A larger picture is scaled down to fit. */
  maxWidth?: number;
  maxHeight?: number;
}

/** Fails with a message to show when the picture cannot be read. */
export type ChoosePicture = (
  from: PictureSource,
  options?: PictureOptions,
) => Promise<Picture | 'cancelled' | 'denied'>;

export type PictureSource = 'camera' | 'library';

/** `uri` and `base64` contain the same bytes. */
export interface Picture {
  uri: string;
  type: string;
  fileName: string;
  base64: string;
}

export interface PictureOptions {
  /** JPEG quality from 0 to 1. */
  quality?: number;
  /** Larger pictures are scaled down to fit. */
  maxWidth?: number;
  maxHeight?: number;
}

/** Rejects with a message for the customer if the picture cannot be read. */
export type ChoosePicture = (
  source: PictureSource,
  options?: PictureOptions,
) => Promise<Picture | 'cancelled' | 'denied'>;

export type PictureSource = 'camera' | 'library';

/** A JPEG picture. `base64` contains the bytes of the image at `uri`. */
export interface Picture {
  uri: string;
  type: string;
  fileName: string;
  base64: string;
}

export interface PictureOptions {
  /** JPEG quality from 0 to 1. */
  quality?: number;
  /** The maximum size in pixels. Larger pictures are scaled down to fit. */
  maxWidth?: number;
  maxHeight?: number;
}

/** Rejects with a message for the customer if the picture cannot be read. */
export type ChoosePicture = (
  source: PictureSource,
  options?: PictureOptions,
) => Promise<Picture | 'cancelled' | 'denied'>;

import type { ReactNode } from 'react';

export interface ScannedCode {
  /** The barcode type, such as "qr" or "ean13". Codes from the text field have the type "typed". */
  type: string;
  data: string;
}

/**
 * Requests access to the camera. Resolves to true in browsers without a camera, where customers can type the
 * code instead.
 */
export type RequestCamera = () => Promise<boolean>;

export interface ScannerPreviewProps {
  /**
   * Called only for the first scanned code. To scan another code, set this to `undefined`, and then pass a
   * handler again.
   */
  onCode?: (code: ScannedCode) => void;
  /** Whether the camera is on. */
  isActive: boolean;
  /**
   * The text field for typing a code, which only browsers show. `top` is its distance from the preview's top
   * edge.
   */
  field: { label: string; top: number };
  /** Rendered on top of the camera preview. */
  children?: ReactNode;
}

export type ScannerPreview = (props: ScannerPreviewProps) => ReactNode;

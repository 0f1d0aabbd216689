import type { ReactNode } from 'react';

export interface ScannedCode {
  /** The symbology, such as "qr" or "ean13". */
  type: string;
  data: string;
}

/** False only when the person refuses. */
export type RequestCamera = () => Promise<boolean>;

export interface ScannerPreviewProps {
  /** Called once; it is called again only after it has been unset and set again. */
  onCode?: (code: ScannedCode) => void;
  /** The camera is off while this is false. */
  isActive: boolean;
  /** A browser also offers a field for typing a code, at this distance from the top. */
  field: { label: string; top: number };
  /** Rendered above the picture. */
  children?: ReactNode;
}

export type ScannerPreview = (props: ScannerPreviewProps) => ReactNode;

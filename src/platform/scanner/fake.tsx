import { useEffect } from 'react';
import type { RequestCamera, ScannedCode, ScannerPreview as ScannerPreviewType } from './types';

export const scannerFake = {
  isAllowed: true,
  requests: 0,
  /** The handler of the preview that is scanning now. */
  onCode: undefined as ((code: ScannedCode) => void) | undefined,
  scan: (data: string) => scannerFake.onCode?.({ type: 'qr', data }),
  reset() {
    Object.assign(scannerFake, { isAllowed: true, requests: 0 });
  },
};

export const requestCamera: RequestCamera = async () => {
  scannerFake.requests += 1;
  return scannerFake.isAllowed;
};

export const ScannerPreview: ScannerPreviewType = ({ onCode, isActive, children }) => {
  useEffect(() => {
    scannerFake.onCode = isActive ? onCode : undefined;
    return () => {
      scannerFake.onCode = undefined;
    };
  });
  return children;
};

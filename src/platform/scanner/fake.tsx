import { useEffect } from 'react';
import type { RequestCamera, ScannedCode, ScannerPreview as ScannerPreviewType } from './types';

export const scannerFake = {
  isCameraAllowed: true,
  requestCount: 0,
  /** The `onCode` handler of the active preview, if any. */
  onCode: undefined as ((code: ScannedCode) => void) | undefined,
  scan: (data: string) => scannerFake.onCode?.({ type: 'qr', data }),
  reset() {
    Object.assign(scannerFake, { isCameraAllowed: true, requestCount: 0 });
  },
};

export const requestCamera: RequestCamera = async () => {
  scannerFake.requestCount += 1;
  return scannerFake.isCameraAllowed;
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

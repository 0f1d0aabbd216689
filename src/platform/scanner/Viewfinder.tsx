import { type BarcodeSettings, CameraView } from 'expo-camera';
import { useCallback, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScannedCode } from './types';

// List all supported barcode types here. In browsers, the scanner ignores all others.
const scannerSettings: BarcodeSettings = {
  barcodeTypes: [
    'aztec',
    'codabar',
    'code39',
    'code93',
    'code128',
    'datamatrix',
    'ean8',
    'ean13',
    'itf14',
    'pdf417',
    'qr',
    'upc_a',
    'upc_e',
  ],
};

/**
 * Returns a handler that reports only the first scanned code, because the camera detects the same code
 * several times a second. To report another code, unset `onCode` and set it again. The handler's identity
 * never changes, because the camera keeps calling the first handler that it received.
 */
export function useFirstCode(onCode?: (code: ScannedCode) => void) {
  const state = useRef({ onCode, hasReported: false }).current;
  state.onCode = onCode;
  if (!onCode) state.hasReported = false;
  const handleCode = useCallback(
    ({ type, data }: ScannedCode) => {
      if (!state.onCode || state.hasReported) return;
      state.hasReported = true;
      state.onCode({ type, data });
    },
    [state],
  );
  return onCode && handleCode;
}

export const Viewfinder = ({ onCode }: { onCode?: (code: ScannedCode) => void }) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={scannerSettings}
    onBarcodeScanned={onCode}
    style={StyleSheet.absoluteFill}
  />
);

import { type BarcodeSettings, CameraView } from 'expo-camera';
import { useCallback, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScannedCode } from './types';

// A browser reads only the kinds that are named.
const settings: BarcodeSettings = {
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

/** The camera reports a code several times a second, and keeps the handler that it had when scanning began. */
export function useFirstCode(onCode?: (code: ScannedCode) => void) {
  const state = useRef({ onCode, isTaken: false }).current;
  state.onCode = onCode;
  if (!onCode) state.isTaken = false;
  const report = useCallback(
    ({ type, data }: ScannedCode) => {
      if (!state.onCode || state.isTaken) return;
      state.isTaken = true;
      state.onCode({ type, data });
    },
    [state],
  );
  return onCode && report;
}

export const Viewfinder = ({ onCode }: { onCode?: (code: ScannedCode) => void }) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={settings}
    onBarcodeScanned={onCode}
    style={StyleSheet.absoluteFill}
  />
);

export { NfcScanContainer as NfcScanScreen } from './NfcScanContainer';

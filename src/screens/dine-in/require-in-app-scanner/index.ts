export { RequireInAppScannerController as RequireInAppScannerScreen } from './RequireInAppScannerController';

import { Camera } from 'expo-camera';
import type { RequestCamera, ScannerPreview as ScannerPreviewType } from './types';
import { useFirstCode, Viewfinder } from './Viewfinder';

export const requestCamera: RequestCamera = () =>
  Camera.requestCameraPermissionsAsync().then(
    ({ status }) => status === 'granted',
    () => false,
  );

export const ScannerPreview: ScannerPreviewType = ({ onCode, isActive, children }) => {
  const handleCode = useFirstCode(onCode);
  return (
    <>
      {isActive && <Viewfinder onCode={handleCode} />}
      {children}
    </>
  );
};

import { prepareZXingModule } from 'barcode-detector';
import { Camera, CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm';
import type { RequestCamera, ScannerPreview as ScannerPreviewType } from './types';
import { useFirstCode, Viewfinder } from './Viewfinder';

// Bundle the decoder's WebAssembly file. By default, it is downloaded from a public CDN, and no codes are
// detected if the download fails.
prepareZXingModule({ overrides: { locateFile: () => decoder } });

const hasCamera = () => CameraView.isAvailableAsync().catch(() => false);

// Return true if there is no camera. Otherwise, expo-camera would report that access is denied, and the text
// field for typing a code would be hidden.
export const requestCamera: RequestCamera = async () =>
  !(await hasCamera()) || (await Camera.requestCameraPermissionsAsync()).granted;

export const ScannerPreview: ScannerPreviewType = ({ onCode, isActive, field, children }) => {
  const handleCode = useFirstCode(onCode);
  const [isCameraAvailable, setCameraAvailable] = useState(false);
  useEffect(() => void hasCamera().then(setCameraAvailable), []);

  return (
    <>
      {isCameraAvailable && isActive && <Viewfinder onCode={handleCode} />}
      {children}
      <TextInput
        aria-label={field.label}
        placeholder={field.label}
        placeholderTextColor="#666666"
        readOnly={!handleCode}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        enterKeyHint="go"
        selectTextOnFocus
        onSubmitEditing={({ nativeEvent: { text } }) =>
          text.trim() && handleCode?.({ type: 'typed', data: text.trim() })
        }
        style={[styles.field, { top: field.top, opacity: handleCode ? 1 : 0.6 }]}
      />
    </>
  );
};

const styles = StyleSheet.create({
  field: {
    position: 'absolute',
    alignSelf: 'center',
    width: '72%',
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    fontSize: 16,
    textAlign: 'center',
    color: '#000000',
    backgroundColor: '#ffffff',
  },
});

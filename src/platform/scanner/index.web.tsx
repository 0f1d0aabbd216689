import { prepareZXingModule } from 'barcode-detector';
import { Camera, CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm';
import type { RequestCamera, ScannerPreview as ScannerPreviewType } from './types';
import { useFirstCode, Viewfinder } from './Viewfinder';

// By default the decoder downloads its WebAssembly from a public host, and silently reads nothing without it.
prepareZXingModule({ overrides: { locateFile: () => decoder } });

const hasCamera = () => CameraView.isAvailableAsync().catch(() => false);

// The library reports a missing camera as a refusal, which would hide the field for typing a code.
export const requestCamera: RequestCamera = async () =>
  !(await hasCamera()) || (await Camera.requestCameraPermissionsAsync()).granted;

export const ScannerPreview: ScannerPreviewType = ({ onCode, isActive, field, children }) => {
  const report = useFirstCode(onCode);
  const [showsCamera, setShowsCamera] = useState(false);
  useEffect(() => void hasCamera().then(setShowsCamera), []);

  return (
    <>
      {showsCamera && isActive && <Viewfinder onCode={report} />}
      {children}
      <TextInput
        aria-label={field.label}
        placeholder={field.label}
        placeholderTextColor="#666666"
        readOnly={!report}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        enterKeyHint="go"
        selectTextOnFocus
        onSubmitEditing={({ nativeEvent: { text } }) =>
          text.trim() && report?.({ type: 'typed', data: text.trim() })
        }
        style={[styles.field, { top: field.top, opacity: report ? 1 : 0.6 }]}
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

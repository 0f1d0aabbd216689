/*
 * Shows one image on a black screen inside a zoomable view, and reports a press on that view
 * through `onPressDismiss`. A spinner is shown until the image reports that loading has ended.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '@/components/feedback/loading-views';
import { ContrastStatusBar } from '@/components/layout/ContrastStatusBar';
import { ImagePending } from '@/components/media/image-views';
import { ZoomView } from '@/components/media/zoom-view';

export interface ImageViewerViewProps {
  url?: string;
  onPressDismiss: () => void;
}

export function ImageViewerView({ url, onPressDismiss }: ImageViewerViewProps) {
  // Starts as false if `url` is missing or empty, so no spinner waits for an image that was never
  // requested.
  const [isLoading, setLoading] = useState(Boolean(url));
  return (
    <View style={styles.screen}>
      <ContrastStatusBar background={styles.screen.backgroundColor} />
      {isLoading && (
        <View style={styles.loadingOverlay}>
          <LoadingSpinner spinnerColor="#fff" />
        </View>
      )}
      <ZoomView onPress={onPressDismiss}>
        <ImagePending source={{ uri: url }} onLoadEnd={() => setLoading(false)} style={styles.image} />
      </ZoomView>
    </View>
  );
}

/**
 * The overlay is positioned absolutely, so the spinner takes no space away from the image when it
 * appears or goes.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  loadingOverlay: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  image: { width: '100%', height: '100%' },
});

import { Image } from 'expo-image';
import { useEffect } from 'react';
import { View } from 'react-native';
import { LoadingSpinner } from '@/components/feedback/loading-views';
import { useDelayedFlag } from '@/components/hooks/use-delayed-flag';
import { ContrastStatusBar } from '@/components/layout/ContrastStatusBar';
import { MovingView } from '@/components/layout/moving-view';
import { toContentFit } from '@/components/media/image-views';
import { __CONF__ } from '@/core/config';
import { hideSplash } from '@/platform/system-bars';
import { getContrastColor } from '@/theme';
import { Images } from '@/theme/images';
import styles from './styles';

const { SPLASH_BACKGROUND_COLOR: background, SPLASH_LOGO_RESIZE_MODE: resizeMode } = __CONF__;

/** Milliseconds before the spinner appears. Most launches finish sooner. */
const SPINNER_DELAY = 800;

/** Renders the splash image, and adds a spinner if the launch is slow. */
export function AppLoadingView() {
  const isSpinnerVisible = useDelayedFlag(true, SPINNER_DELAY);
  // On unmount, hide the native splash screen even if the image in this view has never loaded. Otherwise, the
  // native splash screen would cover the first screen of the app.
  useEffect(() => hideSplash, []);
  return (
    <View style={styles().screen}>
      <ContrastStatusBar background={background} />
      <Image
        source={Images.appinitSplash}
        contentFit={toContentFit(resizeMode || 'contain')}
        style={styles().fill}
        onDisplay={hideSplash}
        onError={hideSplash}
      />
      {isSpinnerVisible && (
        <MovingView
          initialPose={{ opacity: 0 }}
          pose={{ opacity: 1 }}
          duration={500}
          style={styles().spinner}
        >
          <LoadingSpinner spinnerColor={getContrastColor(background)} />
        </MovingView>
      )}
    </View>
  );
}

import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadingSpinner } from '@/components/feedback/loading-views';
import { ContrastStatusBar } from '@/components/layout/ContrastStatusBar';
import { MovingView } from '@/components/layout/moving-view';
import { toContentFit } from '@/components/media/image-views';
import { __CONF__ } from '@/core/config';
import { hideSplash } from '@/platform/system-bars';
import { getContrastColor } from '@/theme';
import { Images } from '@/theme/images';
import styles from './styles';

const { SPLASH_BACKGROUND_COLOR: background, SPLASH_LOGO_RESIZE_MODE: resizeMode } = __CONF__;

/** The spinner's delay: most starts are over by then. */
const UNNOTICED = 800;

/** The splash picture, with a spinner when the start is slow. */
export function AppLoadingView() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNNOTICED);
    return () => {
      clearTimeout(timer);
      // The native splash must go even if the picture never loaded.
      hideSplash();
    };
  }, []);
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
      {isLong && (
        <MovingView from={{ opacity: 0 }} at={{ opacity: 1 }} duration={500} style={styles().spinner}>
          <LoadingSpinner spinnerColor={getContrastColor(background)} />
        </MovingView>
      )}
    </View>
  );
}

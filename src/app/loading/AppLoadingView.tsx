import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadingSpinner } from '@/components/feedback/loading-views';
import { MovingView } from '@/components/layout/moving-view';
import { contentFit } from '@/components/media/image-views';
import { __CONF__ } from '@/core/config';
import { hideSplash } from '@/platform/system-bars';
import { Images } from '@/theme/images';
import styles from './styles';

/** Most starts are over before somebody wonders whether anything is going on. */
const UNNOTICED = 800;

const isLight = __CONF__.UI_STATUS_BAR_STYLE === 'light-content';

// Made before the theme of the shop is there, which must not change it.
const picture = Images.appinitSplash;

/** What the customer sees first: the brand, and after a moment that something is going on. */
export function AppLoadingView() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNNOTICED);
    return () => {
      clearTimeout(timer);
      // Whatever becomes of the picture, nothing may stay above the application.
      hideSplash();
    };
  }, []);
  return (
    <View style={styles().screen}>
      <Image
        source={picture}
        contentFit={contentFit(__CONF__.SPLASH_LOGO_RESIZE_MODE || 'contain')}
        style={styles().fill}
        onDisplay={hideSplash}
        onError={hideSplash}
      />
      {isLong && (
        <MovingView from={{ opacity: 0 }} at={{ opacity: 1 }} duration={500} style={styles().spinner}>
          <LoadingSpinner spinnerColor={isLight ? 'white' : 'black'} />
        </MovingView>
      )}
    </View>
  );
}

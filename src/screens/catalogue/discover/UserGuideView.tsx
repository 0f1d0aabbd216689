/*
 * Shows an introduction, a hint for each swipe direction and a button to start. It keeps no state:
 * the button only calls `onGetStarted`, and the guide goes away when the parent passes `showGuide`
 * as false.
 */
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { ImagePending } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { Images } from '@/theme/images';
import styles from './styles';

interface UserGuideViewProps {
  showGuide: boolean;
  onGetStarted: () => void;
}

/** Covers the cards with swipe instructions until the customer dismisses them. */
export function UserGuideView({ showGuide, onGetStarted }: UserGuideViewProps) {
  // The deck renders this component all the time, so the flag has to be checked here.
  if (!showGuide) return null;
  // The pictures are hidden from screen readers, because the text next to each one gives the same
  // hint. The button is outside the content view, as the last child of the guide.
  return (
    <View style={styles().guide}>
      <View style={styles().guideContent}>
        <Text style={styles().message}>{t('screens.discover.intro')}</Text>
        <View style={styles().hints}>
          <View style={styles().hint}>
            <ImagePending
              resizeMode="cover"
              source={Images.iconSwipeGuideRight}
              aria-hidden
              style={styles().hintPicture}
            />
            <Text style={styles().hintText}>{t('screens.discover.swipeRightToLike')}</Text>
          </View>
          <View style={[styles().hint, styles().lowerHint]}>
            <ImagePending
              resizeMode="cover"
              source={Images.iconSwipeGuideLeft}
              aria-hidden
              style={styles().hintPicture}
            />
            <Text style={styles().hintText}>{t('screens.discover.swipeLeftToLike')}</Text>
          </View>
        </View>
      </View>
      <FooterView title={t('screens.discover.getStarted')} onPress={onGetStarted} />
    </View>
  );
}

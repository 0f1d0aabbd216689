/*
 * Layers a background image and the children inside a box of screen size. The image is absolutely
 * positioned and comes first, so the children are drawn over it.
 */
import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Images } from '@/theme/images';
import { type ResizeMode, toContentFit } from './content-fit';
import styles from './styles';

export interface ImageContainerProps {
  source?: ImageProps['source'];
  resizeMode?: ResizeMode;
  containerStyleOverride?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows its children on a full-screen background image. */
export function ImageContainer({
  source = Images.splashBackgroundBlur,
  resizeMode = 'cover',
  containerStyleOverride,
  children,
}: ImageContainerProps) {
  // An override replaces the default container style instead of being merged with it, so it has to
  // bring its own `flex: 1` if that is needed.
  return (
    <View style={containerStyleOverride ?? styles().container}>
      <View style={styles().screen}>
        <Image source={source} contentFit={toContentFit(resizeMode)} style={styles().fill} />
        <View style={styles().container}>{children}</View>
      </View>
    </View>
  );
}

import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { usePlainTexts } from '@/components/hooks/use-plain-texts';
import { ScaledImage } from '@/components/media/scaled-image';
import { t } from '@/core/locale';
import { getMargins, sizeOption } from '../config-options';
import { handleRoute } from '../line-routes';
import type { TemplateProps } from '../types';
import { contentGroupTemplateStyles } from './styles';

interface BannerProps extends Pick<TemplateProps, 'name' | 'attachment' | 'route' | 'configOptions'> {
  style: StyleProp<ViewStyle>;
  imageStyle: StyleProp<ViewStyle>;
  expectedRatio?: number;
}

function Banner({ name, attachment, route, configOptions, style, imageStyle, expectedRatio }: BannerProps) {
  const [label] = usePlainTexts([name]);
  const uri = attachment?.versions?.mobileLarge;
  if (!uri) return null;
  const styles = contentGroupTemplateStyles();
  const { enableDropShadow, cornerRadius } = configOptions;
  const corners = {
    borderRadius: StyleSheet.flatten(imageStyle)?.borderRadius ?? sizeOption(cornerRadius, 10),
  };

  // Two boxes, since the one that clips the picture would clip the shadow too.
  const picture = (
    <View style={[styles.bannerBox, corners, enableDropShadow && styles.shadow, imageStyle]}>
      <View style={[styles.clipped, corners]}>
        <ScaledImage uri={uri} resizeMode="contain" expectedRatio={expectedRatio} />
      </View>
    </View>
  );
  if (!route) {
    return (
      <View style={style} {...(label && { accessible: true, role: 'img', 'aria-label': label })}>
        {picture}
      </View>
    );
  }
  return (
    <PressableView
      role="link"
      aria-label={label || t('ui.readMoreButton.text')}
      activeOpacity={enableDropShadow ? 1 : 0.5}
      onPress={() => handleRoute(route, configOptions)}
      style={style}
    >
      {picture}
    </PressableView>
  );
}

export function TemplateBanner({ templateStyles, ...props }: TemplateProps) {
  const { marginHorizontal, ...vertical } = getMargins(props.configOptions);
  return (
    <Banner
      {...props}
      style={[vertical, templateStyles?.bannerImageContainer]}
      imageStyle={[{ marginHorizontal }, templateStyles?.bannerImage]}
    />
  );
}

export function TemplateBanner2Col({ lines, configOptions, templateStyles }: TemplateProps) {
  const styles = contentGroupTemplateStyles();
  return (
    <View style={[styles.grid, getMargins(configOptions)]}>
      {lines
        .filter(({ attachment }) => attachment?.versions?.mobileLarge)
        .map((line, index) => (
          <Banner
            key={line.id}
            {...line}
            expectedRatio={1}
            style={[styles.cell, templateStyles?.bannerImageContainer, templateStyles?.banner2ColItem]}
            imageStyle={[index % 2 ? styles.rightCell : styles.leftCell, templateStyles?.bannerImage]}
          />
        ))}
    </View>
  );
}

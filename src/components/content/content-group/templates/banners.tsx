import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { usePlainTexts } from '@/components/hooks/use-plain-texts';
import { ScaledImage } from '@/components/media/scaled-image';
import { t } from '@/core/locale';
import { getMargins, parseSize } from '../config-options';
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
  const cornerStyle = {
    borderRadius: StyleSheet.flatten(imageStyle)?.borderRadius ?? parseSize(cornerRadius, 10),
  };

  // Clip the image in a separate view, because clipping the outer view would also cut off its shadow.
  const image = (
    <View style={[styles.bannerBox, cornerStyle, enableDropShadow && styles.shadow, imageStyle]}>
      <View style={[styles.clipped, cornerStyle]}>
        <ScaledImage uri={uri} resizeMode="contain" expectedRatio={expectedRatio} />
      </View>
    </View>
  );
  if (!route) {
    return (
      <View style={style} {...(label && { accessible: true, role: 'img', 'aria-label': label })}>
        {image}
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
      {image}
    </PressableView>
  );
}

export function TemplateBanner({ templateStyles, ...props }: TemplateProps) {
  const { marginHorizontal, ...verticalMargins } = getMargins(props.configOptions);
  return (
    <Banner
      {...props}
      style={[verticalMargins, templateStyles?.bannerImageContainer]}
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

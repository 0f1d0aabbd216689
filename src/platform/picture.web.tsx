import type { ImageProps, ImageSource } from 'expo-image';
import { type CSSProperties, useId } from 'react';
import { StyleSheet, View } from 'react-native';

const fillStyle: CSSProperties = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' };

/** The URLs of all images that have loaded. The browser has cached these images. */
const loadedUrls = new Set<string>();

/** Tints an image with an SVG filter, because a CSS mask would not work with cross-origin URLs. */
function TintFilter({ id, color }: { id: string; color: string }) {
  return (
    <svg width={0} height={0} aria-hidden>
      <filter id={id}>
        <feFlood floodColor={color} />
        <feComposite in2="SourceAlpha" operator="atop" />
      </filter>
    </svg>
  );
}

/**
 * Replaces expo-image in browsers (see metro.config.js), where the library renders seven components for each
 * image and re-renders them on load. Supports only the props that this app uses.
 */
export function Image({
  source,
  style,
  contentFit = 'cover',
  placeholder,
  placeholderContentFit,
  recyclingKey,
  tintColor,
  alt,
  accessibilityLabel = alt,
  allowDownscaling,
  loading = 'lazy',
  onLoad,
  onLoadEnd,
  onError,
  onDisplay,
  ...props
}: ImageProps) {
  const id = useId();
  const uri = typeof source === 'string' ? source : (source as ImageSource | null | undefined)?.uri;
  const previewUri = (placeholder as ImageSource | null | undefined)?.uri;
  return (
    <View {...props} style={[styles.box, StyleSheet.flatten(style) as object]}>
      {tintColor && <TintFilter id={id} color={tintColor} />}
      {uri && (
        <img
          // In recycled rows, the new key removes the previous image immediately. Elsewhere, the browser
          // keeps the previous image until the next one has loaded.
          key={recyclingKey}
          src={uri}
          alt={accessibilityLabel ?? ''}
          loading={loading}
          style={{
            ...fillStyle,
            objectFit: contentFit,
            ...(tintColor && { filter: `url("#${id}")` }),
            // Skip previews that are not cached, because loading them would delay the image itself.
            ...(previewUri &&
              loadedUrls.has(previewUri) &&
              !loadedUrls.has(uri) && {
                backgroundImage: `url(${JSON.stringify(previewUri)})`,
                backgroundSize: placeholderContentFit,
                backgroundPosition: 'center',
              }),
          }}
          onLoad={({ currentTarget }) => {
            const { currentSrc, naturalWidth, naturalHeight } = currentTarget;
            loadedUrls.add(uri);
            // Remove the preview, which would show through a transparent image.
            currentTarget.style.backgroundImage = '';
            currentTarget.style.opacity = '';
            const loadedSource = {
              url: currentSrc,
              width: naturalWidth,
              height: naturalHeight,
              mediaType: null,
            };
            onLoad?.({ source: loadedSource, cacheType: 'none' });
            onLoadEnd?.();
            if (onDisplay) requestAnimationFrame(onDisplay);
          }}
          onError={({ currentTarget }) => {
            // Hide the browser's icon for broken images, because phones show none. Screen readers can still
            // read the image's name.
            currentTarget.style.opacity = '0';
            onError?.({ error: `Failed to load image from url: ${uri}` });
            onLoadEnd?.();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });

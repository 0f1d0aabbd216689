import type { ImageProps, ImageSource } from 'expo-image';
import { type CSSProperties, useId } from 'react';
import { StyleSheet, View } from 'react-native';

const fill: CSSProperties = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' };

/** The URLs of all pictures that have been shown, which the browser still has. */
const loaded = new Set<string>();

/** Tints a picture with an SVG filter; a CSS mask would refuse cross-origin URLs. */
function Tint({ id, color }: { id: string; color: string }) {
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
 * Replaces expo-image in a browser (see metro.config.js), where the library renders seven components for each
 * picture and re-renders them on load. It supports only the properties that this application uses.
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
  const preview = (placeholder as ImageSource | null | undefined)?.uri;
  return (
    <View {...props} style={[styles.box, StyleSheet.flatten(style) as object]}>
      {tintColor && <Tint id={id} color={tintColor} />}
      {uri && (
        <img
          // The previous picture stays until the next has loaded, except in recycled rows.
          key={recyclingKey}
          src={uri}
          alt={accessibilityLabel ?? ''}
          loading={loading}
          style={{
            ...fill,
            objectFit: contentFit,
            ...(tintColor && { filter: `url("#${id}")` }),
            // One that has to be loaded first would hold up the picture itself.
            ...(preview &&
              loaded.has(preview) &&
              !loaded.has(uri) && {
                backgroundImage: `url(${JSON.stringify(preview)})`,
                backgroundSize: placeholderContentFit,
                backgroundPosition: 'center',
              }),
          }}
          onLoad={({ currentTarget }) => {
            const { currentSrc, naturalWidth, naturalHeight } = currentTarget;
            loaded.add(uri);
            // It would show through a transparent picture.
            currentTarget.style.backgroundImage = '';
            currentTarget.style.opacity = '';
            const picture = { url: currentSrc, width: naturalWidth, height: naturalHeight, mediaType: null };
            onLoad?.({ source: picture, cacheType: 'none' });
            onLoadEnd?.();
            if (onDisplay) requestAnimationFrame(onDisplay);
          }}
          onError={({ currentTarget }) => {
            // Hides the browser's sign for a broken picture, which phones don't have. Its name can still be read out.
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

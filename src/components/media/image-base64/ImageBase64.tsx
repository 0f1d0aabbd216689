import { Image } from 'expo-image';

export interface ImageBase64Props {
  uri?: string | null;
  width: number;
  height: number;
  /** `fill` sets the colour of a remote SVG. */
  options?: { fill?: string };
}

const isRemoteSvg = (uri: string) => /^https?:[^?#]*\.svg([?#]|$)/i.test(uri);

/**
 * Renders an image from a URL or a data URL. SVGs are loaded as images too, because inline markup could run
 * scripts.
 */
export function ImageBase64({ uri, width, height, options }: ImageBase64Props) {
  if (!uri) return null;
  return (
    <Image
      source={{ uri }}
      contentFit="contain"
      tintColor={isRemoteSvg(uri) ? options?.fill : undefined}
      style={{ width, height }}
    />
  );
}

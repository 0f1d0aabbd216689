import { Image } from 'expo-image';

export interface ImageBase64Props {
  uri?: string | null;
  width: number;
  height: number;
  /** `fill` tints a remote SVG. */
  options?: { fill?: string };
}

const isRemoteSvg = (uri: string) => /^https?:[^?#]*\.svg([?#]|$)/i.test(uri);

/**
 * Renders a picture from a URL or a data URL. An SVG is always an image source, because as inline markup it could
 * run scripts.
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

import { Image } from 'expo-image';

export interface ImageBase64Props {
  uri?: string | null;
  width: number;
  height: number;
  /** `fill` colours a vector document from the web. */
  options?: { fill?: string };
}

const isRemoteSvg = (uri: string) => /^https?:[^?#]*\.svg([?#]|$)/i.test(uri);

/**
 * Renders a picture that the server sends as an address or in the address itself. Vector documents stay image
 * sources too: as markup in the page they could run scripts.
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

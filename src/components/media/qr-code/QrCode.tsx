import { View } from 'react-native';
import Code from 'react-native-qrcode-svg';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { color as themeColor } from '@/theme';

export interface QrCodeProps {
  value?: string | number | null;
  /** The side of the square, including the quiet zone. */
  size: number;
  color?: string;
  backgroundColor?: string;
  /** The space around the code that scanners need. */
  quietZone?: number;
  /** The error correction level, from "L" (low) to "H" (high). */
  ecl?: 'L' | 'M' | 'Q' | 'H';
}

/** A code that a scanner reads from the screen. Without a value its place stays empty. */
export function QrCode({
  value,
  size,
  color = themeColor('qrCode.color'),
  backgroundColor = themeColor('qrCode.background'),
  quietZone = 0,
  ecl = 'M',
}: QrCodeProps) {
  const text = String(value ?? '');
  return (
    <View
      accessible
      role="img"
      aria-label={t('ui.accessibility.qrCode')}
      testID={`qr-code:${text}`}
      style={{ width: size, height: size, backgroundColor }}
    >
      {text ? (
        <Code
          value={text}
          size={size}
          color={color}
          backgroundColor={backgroundColor}
          quietZone={quietZone}
          ecl={ecl}
          onError={(error: unknown) => logger.error('A QR code could not be rendered', error)}
        />
      ) : null}
    </View>
  );
}

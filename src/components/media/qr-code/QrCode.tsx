import { View } from 'react-native';
import Code from 'react-native-qrcode-svg';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { color as themeColor } from '@/theme';

export interface QrCodeProps {
  value?: string | number | null;
  /** The width and height, including the quiet zone. */
  size: number;
  color?: string;
  backgroundColor?: string;
  /** The width of the blank margin that scanners need around the code. */
  quietZone?: number;
  /** The error correction level, from "L" (low) to "H" (high). */
  ecl?: 'L' | 'M' | 'Q' | 'H';
}

/** Shows a QR code, or an empty space of the same size if there is no value. */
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
          onError={(error: unknown) => logger.error('Could not render a QR code', error)}
        />
      ) : null}
    </View>
  );
}

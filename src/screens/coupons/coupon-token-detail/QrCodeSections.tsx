import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Clock, CountdownClock } from '@/components/feedback/clock';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { QrCode } from '@/components/media/qr-code';
import { t } from '@/core/locale';
import type { Time } from '@/core/records';
import { createThemeConfigReader, SystemSettingService } from '@/core/settings';
import styles from './styles';

const QR_CODE_OPTIONS = { size: 168, quietZone: 5, backgroundColor: '#fff' };
const COUNTDOWN_KEY_PREFIX = 'screens.couponTokenDetail.countdown';
const countdownKeys = Object.fromEntries(
  ['default', 'exceeded', 'days', 'hours', 'minutes', 'seconds'].map((name) => [
    name,
    `${COUNTDOWN_KEY_PREFIX}.${name}`,
  ]),
);

const getThemeOption = createThemeConfigReader('screens.couponTokenDetail.qrcode');

interface QrCodeBlockProps {
  value: string;
  /** Whether to show a star, which marks coupons that customers can use without staff. */
  hasStar: boolean;
  isExpired: boolean;
  expiresAt?: Time | null;
}

export function QrCodeBlock({ value, hasStar, isExpired, expiresAt }: QrCodeBlockProps) {
  return (
    <View style={styles().section}>
      <QrCode {...QR_CODE_OPTIONS} value={value} color={isExpired ? '#bbb' : '#000'} />
      {getThemeOption('enableValue', false) && (
        <Text selectable style={styles().value}>
          {value}
        </Text>
      )}
      {hasStar && <Icon name="IconStarCouponToken" style={styles().star} />}
      {getThemeOption('enableClock', false) && <Clock active style={styles().clock} />}
      {getThemeOption('enableCountdown', false) && expiresAt ? (
        <CountdownClock active deadline={expiresAt} translationKeys={countdownKeys} style={styles().clock} />
      ) : null}
      <Text style={styles().reminder}>{t('screens.couponTokenDetail.qrCode.reminder')}</Text>
    </View>
  );
}

interface QrCodeMaskProps {
  isTransferable: boolean;
  disabled: boolean;
  loading: boolean;
  onPressActivateCode: () => void;
}

export function QrCodeMask({ isTransferable, disabled, loading, onPressActivateCode }: QrCodeMaskProps) {
  return (
    <View style={styles().section}>
      <View aria-hidden>
        <View style={styles().placeholder}>
          <QrCode
            {...QR_CODE_OPTIONS}
            value={SystemSettingService.get('frontend.site_name', 'QR Code')}
            color="#000"
          />
        </View>
        <View style={styles().lockBox}>
          <Icon name="IconLocked" style={styles().lock} />
        </View>
      </View>
      <Text style={styles().reminder}>
        {t(`screens.couponTokenDetail.${isTransferable ? 'qrCodeMaskTransferable' : 'qrCodeMask'}.reminder`)}
      </Text>
      <Button
        title={t('screens.couponTokenDetail.qrCodeMask.buttons.activateCode')}
        disabled={disabled || loading}
        loading={loading}
        onPress={onPressActivateCode}
        style={styles().button}
      />
    </View>
  );
}

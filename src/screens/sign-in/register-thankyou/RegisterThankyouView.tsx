import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { ImageBase64 } from '@/components/media/image-base64';
import { t } from '@/core/locale';
import { color, ThemeConst } from '@/theme';
import styles from './styles';

export interface RegisterThankyouViewProps {
  onContinue: () => void;
  handleBackButtonOnPress: () => void;
}

export function RegisterThankyouView({ onContinue }: RegisterThankyouViewProps) {
  return (
    <View style={styles().screen}>
      <View style={styles().content}>
        <ImageBase64
          uri={ThemeConst.logo}
          width={Number(ThemeConst.logoWidth)}
          height={Number(ThemeConst.logoHeight)}
          options={{ fill: color('logo') }}
        />
        <Text style={styles().text}>{t('screens.registerThankyou.activationMessage')}</Text>
        <Text style={styles().text}>{t('screens.registerThankyou.thankYou')}</Text>
      </View>
      <FooterView title={t('screens.registerThankyou.continue')} onPress={onContinue} />
    </View>
  );
}

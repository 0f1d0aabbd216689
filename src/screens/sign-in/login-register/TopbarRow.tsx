import { View } from 'react-native';
import { TextButton } from '@/components/buttons/text-button';
import { Locale, t } from '@/core/locale';
import styles from './styles';

export interface TopbarRowProps {
  canChangeAPI: boolean;
  canSkip: boolean;
  onShowLanguagePicker: () => void;
  onPressAPI: () => void;
  onSkip: () => void;
}

export function TopbarRow({
  canChangeAPI,
  canSkip,
  onShowLanguagePicker,
  onPressAPI,
  onSkip,
}: TopbarRowProps) {
  const buttonStyles = { style: styles().topButton, textStyle: styles().topButtonText };
  const locale = Locale.currentLocale();
  const languageLabel = t(`helpers.availableLocalesShort.${locale}`, { defaultValue: locale });
  return (
    <View style={styles().topbar}>
      <TextButton
        {...buttonStyles}
        title={languageLabel}
        aria-label={`${t('navigation.languagePicker.title')}, ${languageLabel}`}
        onPress={onShowLanguagePicker}
      />
      {canChangeAPI && (
        <TextButton {...buttonStyles} title={t('screens.loginRegister.header.API')} onPress={onPressAPI} />
      )}
      <View style={styles().flexFill} />
      {canSkip && (
        <TextButton {...buttonStyles} title={t('screens.loginRegister.header.skip')} onPress={onSkip} />
      )}
    </View>
  );
}

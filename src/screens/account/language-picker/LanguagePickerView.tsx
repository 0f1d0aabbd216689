/*
 * Wraps the shared choice page with the language picker's title and submit button, and can add
 * footnotes that mention the site name.
 */
import { Text } from '@/components/layout/text';
import { ChoicePage, type ChoicePageProps } from '@/components/pickers/choice-page/ChoicePage';
import { t } from '@/core/locale';
import styles from './styles';

/**
 * `label` and `submitTitle` are left out because this view sets them itself.
 */
export interface LanguagePickerViewProps extends Omit<ChoicePageProps, 'label' | 'submitTitle'> {
  siteName: string;
  showFootnotes: boolean;
}

export function LanguagePickerView({ siteName, showFootnotes, ...pickerProps }: LanguagePickerViewProps) {
  return (
    <ChoicePage
      {...pickerProps}
      label={t('navigation.languagePicker.title')}
      submitTitle={t('screens.languagePicker.button.submit')}
    >
      {showFootnotes && (
        <Text style={styles().footnotes}>{t('screens.languagePicker.footnotes', { siteName })}</Text>
      )}
    </ChoicePage>
  );
}

/*
 * Shows the offline message with one button that calls `onReload`. It keeps no state and doesn't
 * close itself, as its controller handles that.
 */
import { systemButtonStyles } from '@/components/buttons/button';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { ContrastStatusBar } from '@/components/layout/ContrastStatusBar';
import { t } from '@/core/locale';
import { color } from '@/theme';

export interface NetworkConnectionViewProps {
  /**
   * Runs on a press of the button. The controller passes `restart` here.
   */
  onReload: () => void;
}

export function NetworkConnectionView({ onReload }: NetworkConnectionViewProps) {
  // The shared button styles come in two parts because the button's box and its text are styled
  // separately.
  const { button, text } = systemButtonStyles();
  return (
    <>
      <ContrastStatusBar background={color('card.background')} />
      <EmptyScreen
        title={t('ui.networkConnectionError.title')}
        subtitle={t('ui.networkConnectionError.subtitle')}
        // The subtitle has fixed line breaks, so reduce the padding to fit its first line on narrow phones.
        contentViewOverride={{ paddingHorizontal: 8 }}
        buttons={[
          { text: t('ui.networkConnectionError.button'), style: button, textStyle: text, onPress: onReload },
        ]}
      />
    </>
  );
}

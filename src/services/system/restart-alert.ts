import { Locale, t } from '@/core/locale';
import { stateStore } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { restartInPlace } from '@/platform/restart';

/**
 * Shows an alert that a language change requires a restart. Restarts the app when the customer confirms.
 * `keyPrefix` selects the alert's translations.
 */
export function alertRestartNeeded(
  locale: string,
  keyPrefix:
    | 'ui.alert.localeChanged'
    | 'screens.languagePicker.locale.changeAlert' = 'ui.alert.localeChanged',
  onBeforeRestart?: () => void,
) {
  async function restartWithLocale() {
    onBeforeRestart?.();
    // Restart even if the device can't store the language, because it is also saved in members' accounts.
    await Locale.setLocale(locale).catch(() => undefined);
    restartInPlace();
  }
  showAlert({
    title: t(`${keyPrefix}.title`),
    message: t(`${keyPrefix}.message`),
    buttons: [{ text: t(`${keyPrefix}.quit`), onPress: restartWithLocale }],
  });
}

/** Asks the customer to restart the app if the app's language differs from the language in their account. */
export function restartIfLocaleChanged({
  oldLocale = Locale.currentLocale(),
  newLocale = stateStore.getState().userProfile.user.locale,
}: {
  oldLocale?: string | null;
  newLocale?: string | null;
} = {}) {
  if (!oldLocale || !newLocale || Locale.toAvailableLocale(oldLocale) === Locale.toAvailableLocale(newLocale))
    return;
  const showRestartAlert = () => alertRestartNeeded(newLocale);
  // Load the new language first, so that the customer can read the alert.
  Locale.setLocale(newLocale).then(showRestartAlert, showRestartAlert);
}

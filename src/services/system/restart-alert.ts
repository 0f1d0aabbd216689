import { Locale, t } from '@/core/locale';
import { stateStore } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { restart } from '@/platform/restart';

/**
 * Tells that another language needs a restart, and makes it. `texts` names the group of its words;
 * `beforehand` runs when the customer has agreed.
 */
export function askForRestart(
  locale: string,
  texts: 'ui.alert.localeChanged' | 'screens.languagePicker.locale.changeAlert' = 'ui.alert.localeChanged',
  beforehand?: () => void,
) {
  async function quit() {
    beforehand?.();
    // A language that cannot be stored is still that of the account.
    await Locale.setLocale(locale).catch(() => undefined);
    restart();
  }
  showAlert({
    title: t(`${texts}.title`),
    message: t(`${texts}.message`),
    buttons: [{ text: t(`${texts}.quit`), onPress: quit }],
  });
}

/** The customer's language may not be the one in which the application runs. */
export function restartIfLocaleChanged({
  oldLocale = Locale.currentLocale(),
  newLocale = stateStore.getState().userProfile.user.locale,
}: {
  oldLocale?: string | null;
  newLocale?: string | null;
} = {}) {
  if (!oldLocale || !newLocale || Locale.resolve(oldLocale) === Locale.resolve(newLocale)) return;
  askForRestart(newLocale);
}

import { Locale, t } from '@/core/locale';
import { stateStore } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { restartInPlace } from '@/platform/restart';

/**
 * Says that a change of language needs a restart, then restarts. `texts` is the alert's key group;
 * `beforehand` runs once the customer agrees.
 */
export function alertRestartNeeded(
  locale: string,
  texts: 'ui.alert.localeChanged' | 'screens.languagePicker.locale.changeAlert' = 'ui.alert.localeChanged',
  beforehand?: () => void,
) {
  async function quit() {
    beforehand?.();
    // The account keeps the language even if the device cannot store it.
    await Locale.setLocale(locale).catch(() => undefined);
    restartInPlace();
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
  const ask = () => alertRestartNeeded(newLocale);
  // First the texts, so that the customer can read why.
  Locale.setLocale(newLocale).then(ask, ask);
}

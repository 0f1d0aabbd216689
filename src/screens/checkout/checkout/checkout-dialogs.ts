import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { Problem } from './checkout-rules';

export type Notice = Problem | 'cartChanged' | 'checkChoices';

/** Opens one of checkout's dialogs with a single button; `text` takes the place of its usual body. */
export function showNotice(navigator: Pick<Navigator, 'navigate'>, notice: Notice, text?: string) {
  const key = `screens.checkout.modalDialog.${notice}` as const;
  navigator.navigate('ModalDialog', {
    title: t(`${key}.title`),
    ...(text ? { text } : { html: t(`${key}.html`) }),
    buttons: [{ text: t(`${key}.buttons.dismiss`) }],
  });
}

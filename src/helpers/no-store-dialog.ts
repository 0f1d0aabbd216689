import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';

/** Informs the customer that no store delivers to the address. */
export function showNoStoreDialog(navigator: Pick<Navigator, 'navigate'>) {
  const keyPrefix = 'screens.orderMethod.modalDialog.noStore';
  navigator.navigate('ModalDialog', {
    title: t(`${keyPrefix}.title`),
    html: t(`${keyPrefix}.html`),
    htmlTagsStylesOverride: { p: { textAlign: 'center' } },
    buttons: [{ text: t(`${keyPrefix}.buttons.dismiss`) }],
  });
}

import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';

/** Says that no store delivers to an address. */
export function showNoStoreDialog(navigator: Pick<Navigator, 'navigate'>) {
  const texts = 'screens.orderMethod.modalDialog.noStore';
  navigator.navigate('ModalDialog', {
    title: t(`${texts}.title`),
    html: t(`${texts}.html`),
    htmlTagsStylesOverride: { p: { textAlign: 'center' } },
    buttons: [{ text: t(`${texts}.buttons.dismiss`) }],
  });
}

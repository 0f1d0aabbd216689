import { useEffect } from 'react';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { toBasicHtml } from './to-basic-html';

/** Replaces this screen with a dialog that shows the staff's response to an assistance request. */
export function AssistanceRequestAttendedModalDialogController() {
  const navigator = useNavigator();
  const { title, body } = useRouteParams<'AssistanceRequestAttendedModalDialog'>();
  useEffect(() => {
    const isDialogOpen = navigator.replace('ModalDialog', {
      title,
      // Strip links and images, because anyone can set the body with a deep link.
      html: toBasicHtml(`<p>${body ?? ''}</p>`),
      htmlTagsStylesOverride: { p: { textAlign: 'center' } },
      buttons: [{ text: t('screens.assistanceRequestAttendedModalDialog.buttons.dismiss') }],
    });
    if (!isDialogOpen) navigator.back();
  }, [navigator, title, body]);
  return null;
}

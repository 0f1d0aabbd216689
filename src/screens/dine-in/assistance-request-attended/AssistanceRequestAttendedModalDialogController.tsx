import { useEffect } from 'react';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { toBasicHtml } from './to-basic-html';

/** Shows the staff's response to a request for service, in a dialog that replaces this screen. */
export function AssistanceRequestAttendedModalDialogController() {
  const navigator = useNavigator();
  const { title, body } = useRouteParams<'AssistanceRequestAttendedModalDialog'>();
  useEffect(() => {
    const isDialogOpen = navigator.replace('ModalDialog', {
      title,
      // Strip links and images, because any deep link can set the body.
      html: toBasicHtml(`<p>${body ?? ''}</p>`),
      htmlTagsStylesOverride: { p: { textAlign: 'center' } },
      buttons: [{ text: t('screens.assistanceRequestAttendedModalDialog.buttons.dismiss') }],
    });
    if (!isDialogOpen) navigator.back();
  }, [navigator, title, body]);
  return null;
}

import { useEffect } from 'react';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { plainFormatting } from './plain-formatting';

/** Replaces itself with a dialog that shows the staff's answer to a call for service. */
export function AssistanceRequestAttendedModalDialogController() {
  const navigator = useNavigator();
  const { title, body } = useRouteParams<'AssistanceRequestAttendedModalDialog'>();
  useEffect(() => {
    const isOpen = navigator.replace('ModalDialog', {
      title,
      // Any link can set the body, so links and images are stripped.
      html: plainFormatting(`<p>${body ?? ''}</p>`),
      htmlTagsStylesOverride: { p: { textAlign: 'center' } },
      buttons: [{ text: t('screens.assistanceRequestAttendedModalDialog.buttons.dismiss') }],
    });
    if (!isOpen) navigator.back();
  }, [navigator, title, body]);
  return null;
}

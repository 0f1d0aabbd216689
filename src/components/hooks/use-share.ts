import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import { alertErrorMessage } from '@/helpers/errors';
import { share } from '@/platform/share';
import type { ShareContent } from '@/platform/share/types';

/**
 * Returns a function that opens the share sheet. Shows a toast if the content was copied instead, and an
 * alert if sharing fails.
 */
export function useShare() {
  const toast = useToast();
  return async (content: ShareContent) => {
    try {
      if ((await share(content)) === 'copied') toast.show(t('ui.share.copied'));
    } catch (failure) {
      alertErrorMessage((failure instanceof Error && failure.message) || t('ui.alert.defaultError'));
    }
  };
}

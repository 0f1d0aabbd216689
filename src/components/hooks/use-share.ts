import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import { alertErrorMessage } from '@/helpers/errors';
import { share } from '@/platform/share';
import type { ShareContent } from '@/platform/share/types';

/** Opens the share sheet. A toast says when the text was copied instead, and a failure shows an alert. */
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

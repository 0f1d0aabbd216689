import { type ComponentType, useEffect, useState, useSyncExternalStore } from 'react';
import { t } from '@/core/locale';
import { alertErrorMessage } from '@/helpers/errors';
import { type SelectionRequest, selectionRequest } from './selection-dialog';

type Sheet = ComponentType<{ request: SelectionRequest | null }>;

/**
 * Renders the requests of `SelectionDialog` and loads the sheet on first use. One host is mounted at the root. A
 * control inside another sheet has its own, so that the other sheet stays open beneath.
 */
export function SelectionDialogHost({ id }: { id?: string }) {
  const request = useSyncExternalStore(selectionRequest.subscribe, () => {
    const current = selectionRequest.current();
    return current?.hostId === id ? current : null;
  });
  const [Sheet, setSheet] = useState<Sheet | null>(null);

  useEffect(() => {
    if (!request || Sheet) return;
    import('./SelectionSheet').then(
      ({ SelectionSheet }) => setSheet(() => SelectionSheet),
      () => {
        selectionRequest.set(null);
        request.onCancel?.();
        alertErrorMessage(t('helpers.handleError.networkFailed'));
      },
    );
  }, [request, Sheet]);

  return Sheet && <Sheet request={request} />;
}

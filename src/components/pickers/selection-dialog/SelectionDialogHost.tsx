import { type ComponentType, useEffect, useState, useSyncExternalStore } from 'react';
import { t } from '@/core/locale';
import { alertErrorMessage } from '@/helpers/errors';
import { type SelectionRequest, selectionStore } from './selection-dialog';

type SheetComponent = ComponentType<{ request: SelectionRequest | null }>;

/**
 * Renders the dialogs that `SelectionDialog` opens, and loads their code on first use. Mount one host at the
 * app's root. A control inside a sheet needs its own host, so that the sheet stays open below the dialog.
 */
export function SelectionDialogHost({ id }: { id?: string }) {
  const request = useSyncExternalStore(selectionStore.subscribe, () => {
    const currentRequest = selectionStore.getRequest();
    return currentRequest?.hostId === id ? currentRequest : null;
  });
  const [Sheet, setSheet] = useState<SheetComponent | null>(null);

  useEffect(() => {
    if (!request || Sheet) return;
    import('./SelectionSheet').then(
      ({ SelectionSheet }) => setSheet(() => SelectionSheet),
      () => {
        selectionStore.setRequest(null);
        request.onCancel?.();
        alertErrorMessage(t('helpers.handleError.networkFailed'));
      },
    );
  }, [request, Sheet]);

  return Sheet && <Sheet request={request} />;
}

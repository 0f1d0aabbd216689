import { type ComponentType, useEffect, useState, useSyncExternalStore } from 'react';
import { t } from '@/core/locale';
import { alertErrorMessage } from '@/helpers/errors';
import { type SelectionRequest, selectionRequest } from './selection-dialog';

type Sheet = ComponentType<{ request: SelectionRequest | null }>;

/** Stands once at the root and draws what `SelectionDialog` asks for; the sheet itself loads when first needed. */
export function SelectionDialogHost() {
  const request = useSyncExternalStore(selectionRequest.subscribe, selectionRequest.current);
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

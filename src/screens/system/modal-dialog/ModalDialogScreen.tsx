import { useState } from 'react';
import { useRouteParams } from '@/core/navigator';
import type { DialogFields } from '@/core/routes';
import { ModalDialogController } from './ModalDialogController';

/** A dialog that is opened over another one replaces it and starts with fresh state. */
export function ModalDialogScreen(fields: DialogFields) {
  const params = useRouteParams<'ModalDialog'>();
  const [shown, setShown] = useState({ params, count: 0 });
  if (shown.params !== params) setShown({ params, count: shown.count + 1 });
  return <ModalDialogController key={shown.count} {...fields} params={shown.params} />;
}

/*
 * Passes the route's parameters to the dialog controller, and gives the controller a new `key`
 * whenever the parameters object changes.
 */
import { useState } from 'react';
import { useRouteParams } from '@/core/navigator';
import type { DialogOptions } from '@/core/routes';
import { ModalDialogController } from './ModalDialogController';

/** Resets the dialog's state when another dialog replaces it. */
export function ModalDialogScreen(fields: DialogOptions) {
  const params = useRouteParams<'ModalDialog'>();
  const [dialog, setDialog] = useState({ params, count: 0 });
  // Compares by identity, so a new object with equal contents also counts as another dialog.
  // Setting state during rendering makes React render again before it shows the old dialog with
  // the new parameters.
  if (dialog.params !== params) setDialog({ params, count: dialog.count + 1 });
  return <ModalDialogController key={dialog.count} {...fields} params={dialog.params} />;
}

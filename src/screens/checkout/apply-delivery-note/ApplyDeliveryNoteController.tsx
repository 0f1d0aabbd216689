/*
 * Keeps the note while it is being edited and hands it to the opener when the customer applies it.
 * The sheet hides once the opener reports success or the customer closes it, and the route is left
 * after that.
 */
import { useState } from 'react';
import { useAction } from '@/components/hooks/action';
import { useNavigator, useRouteParams } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { ApplyDeliveryNoteView } from './ApplyDeliveryNoteView';

/**
 * Lets the customer edit the delivery note and passes it to the screen that opened this modal. That screen
 * saves the note.
 */
export function ApplyDeliveryNoteController(props: ParamsOf<'ApplyDeliveryNoteModal'>) {
  const params = useRouteParams<'ApplyDeliveryNoteModal'>();
  // Props win over route parameters. Only `undefined` falls back to the parameter.
  const { defaultValue = params.defaultValue, onApplyDeliveryNote = params.onApplyDeliveryNote } = props;
  const navigator = useNavigator();
  const [visible, setVisible] = useState(true);
  const [note, setNote] = useState(defaultValue ?? null);

  const [onApply, loading] = useAction(async () => {
    // The sheet waits for the opener's answer. `false` keeps it open with the edited note, and no
    // argument counts as saved.
    const isSaved = await new Promise((resolve) =>
      onApplyDeliveryNote ? onApplyDeliveryNote(note, (ok = true) => resolve(ok)) : resolve(true),
    );
    if (isSaved) setVisible(false);
  });

  return (
    <ApplyDeliveryNoteView
      visible={visible}
      note={note}
      loading={loading}
      onChangeText={setNote}
      onApply={() => void onApply()}
      onClose={() => setVisible(false)}
      onHidden={navigator.back}
    />
  );
}

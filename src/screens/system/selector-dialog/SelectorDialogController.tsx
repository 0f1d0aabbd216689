/*
 * Holds the rows and the open state of a selection dialog for its view. Selecting a row marks it
 * as the only selected one, and by default reports the new rows through `onChange` and closes. If
 * `changeOnSelect` is false, the dialog stays open and the header button's callback gets the rows.
 */
import { useRef, useState } from 'react';
import { useIsFocused, useNavigator, useRouteParams } from '@/core/navigator';
import type { RouteParams } from '@/core/routes';
import { SelectorDialogView } from './SelectorDialogView';

type SelectorDialogParams = RouteParams['SelectorDialog'];

/** Shows a selection dialog. The component's props override the route parameters. */
export function SelectorDialogController(props: SelectorDialogParams) {
  const params = useRouteParams<'SelectorDialog'>();
  const navigator = useNavigator<'SelectorDialog'>();
  const {
    data,
    title,
    onChange,
    changeOnSelect = true,
    dismissable = true,
    headerRight,
  }: SelectorDialogParams = {
    ...params,
    ...props,
  };
  // Read only on mount, so later changes to `data` don't replace the user's selection.
  const [rows, setRows] = useState(data ?? []);
  const [isOpen, setOpen] = useState(true);
  // A ref changes at once, but `isOpen` only with the next render. The ref therefore stops a
  // second press in between from calling `onChange` or `back` again.
  const isClosedRef = useRef(false);
  const isFocused = useIsFocused();

  const close = () => {
    if (isClosedRef.current) return;
    isClosedRef.current = true;
    setOpen(false);
    navigator.back();
  };

  function selectRow(selectedIndex: number) {
    if (isClosedRef.current) return;
    // Copies the rows, because the first ones belong to the caller.
    const newRows = rows.map((row, index) => ({ ...row, selected: index === selectedIndex }));
    setRows(newRows);
    if (!changeOnSelect) return;
    onChange?.(newRows);
    close();
  }

  return (
    <SelectorDialogView
      visible={isFocused && isOpen}
      title={title}
      rows={rows}
      dismissable={dismissable}
      headerRight={headerRight && { text: headerRight.text, onPress: () => headerRight.onPress?.(rows) }}
      onSelect={selectRow}
      onClose={close}
    />
  );
}

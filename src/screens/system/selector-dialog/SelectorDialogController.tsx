import { useRef, useState } from 'react';
import { useIsFocused, useNavigator, useRouteParams } from '@/core/navigator';
import type { RouteParams } from '@/core/routes';
import { SelectorDialogView } from './SelectorDialogView';

type Fields = RouteParams['SelectorDialog'];

/** Its properties, where it has any, win over the parameters of the route. */
export function SelectorDialogController(given: Fields) {
  const params = useRouteParams<'SelectorDialog'>();
  const navigator = useNavigator<'SelectorDialog'>();
  const {
    data,
    title,
    onChange,
    changeOnSelect = true,
    dismissable = true,
    headerRight,
  }: Fields = {
    ...params,
    ...given,
  };
  const [rows, setRows] = useState(data ?? []);
  const [isOpen, setOpen] = useState(true);
  const isClosed = useRef(false);
  const isFocused = useIsFocused();

  const close = () => {
    if (isClosed.current) return;
    isClosed.current = true;
    setOpen(false);
    navigator.back();
  };

  function select(chosen: number) {
    if (isClosed.current) return;
    const next = rows.map((row, index) => ({ ...row, selected: index === chosen }));
    setRows(next);
    if (!changeOnSelect) return;
    onChange?.(next);
    close();
  }

  return (
    <SelectorDialogView
      visible={isFocused && isOpen}
      title={title}
      rows={rows}
      dismissable={dismissable}
      headerRight={headerRight && { text: headerRight.text, onPress: () => headerRight.onPress?.(rows) }}
      onSelect={select}
      onClose={close}
    />
  );
}

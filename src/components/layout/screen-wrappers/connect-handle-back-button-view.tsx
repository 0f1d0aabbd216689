import { type ComponentType, useCallback, useRef } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { onBackKey } from '@/platform/back';

/** Lets a screen handle the back key with `handleBackButtonOnPress` while it is focused. */
export function connectHandleBackButtonView<Props extends { handleBackButtonOnPress?: (() => void) | null }>(
  Screen: ComponentType<Props>,
) {
  return function WithBackButton(props: Props) {
    const handlerRef = useRef(props.handleBackButtonOnPress);
    handlerRef.current = props.handleBackButtonOnPress;
    useFocusEffect(
      useCallback(
        () =>
          onBackKey(() => {
            handlerRef.current?.();
            return Boolean(handlerRef.current);
          }),
        [],
      ),
    );
    return <Screen {...props} />;
  };
}

import { type ComponentType, useCallback, useRef } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { onBackKey } from '@/platform/back';

/** Lets a screen decide what the back key does while it is in front. */
export function connectHandleBackButtonView<Props extends { handleBackButtonOnPress?: (() => void) | null }>(
  Screen: ComponentType<Props>,
) {
  return function WithBackButton(props: Props) {
    const latest = useRef(props.handleBackButtonOnPress);
    latest.current = props.handleBackButtonOnPress;
    useFocusEffect(
      useCallback(
        () =>
          onBackKey(() => {
            latest.current?.();
            return Boolean(latest.current);
          }),
        [],
      ),
    );
    return <Screen {...props} />;
  };
}

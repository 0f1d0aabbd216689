import { type ComponentType, useCallback } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { useLatest } from '@/platform/use-latest';

/** Calls the screen's `handleBackButtonOnPress` when the back key is pressed while the screen is focused. */
export function connectHandleBackButtonView<Props extends { handleBackButtonOnPress?: (() => void) | null }>(
  Screen: ComponentType<Props>,
) {
  return function WithBackButton(props: Props) {
    const onBackPressRef = useLatest(props.handleBackButtonOnPress);
    useFocusEffect(
      useCallback(
        () =>
          onBackKey(() => {
            onBackPressRef.current?.();
            return Boolean(onBackPressRef.current);
          }),
        [],
      ),
    );
    return <Screen {...props} />;
  };
}

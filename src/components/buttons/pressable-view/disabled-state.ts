import type { Ref } from 'react';
import type { PressableProps, View } from 'react-native';

/** A phone takes both states as they are. */
export const useDisabledState = (
  ref: Ref<View> | undefined,
  _state: Pick<PressableProps, 'disabled' | 'aria-disabled'>,
) => ref;

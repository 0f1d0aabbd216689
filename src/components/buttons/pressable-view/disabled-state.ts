import type { Ref } from 'react';
import type { PressableProps, ViewInstance } from 'react-native';

/** A phone takes both states as they are. */
export const useDisabledState = (
  ref: Ref<ViewInstance> | undefined,
  _state: Pick<PressableProps, 'disabled' | 'aria-disabled'>,
) => ref;

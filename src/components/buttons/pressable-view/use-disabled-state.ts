import type { Ref } from 'react';
import type { PressableProps, ViewInstance } from 'react-native';

/** Returns the ref unchanged, because iOS and Android need no workaround for disabled controls. */
export const useDisabledState = (
  ref: Ref<ViewInstance> | undefined,
  _state: Pick<PressableProps, 'disabled' | 'aria-disabled'>,
) => ref;

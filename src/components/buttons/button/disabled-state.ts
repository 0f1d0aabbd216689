import type { Ref } from 'react';
import type { View } from 'react-native';

/** On phones `aria-disabled` alone does it. */
export const useDisabledState = (ref: Ref<View> | undefined, _isDisabled: boolean) => ref;

import { AppState as DeviceState } from 'react-native';
import type { AppState, State } from './types';

const known = (state?: string | null): State =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const appState: AppState = {
  current: () => known(DeviceState.currentState),
  onChange(listener) {
    const subscription = DeviceState.addEventListener('change', (state) => listener(known(state)));
    return () => subscription.remove();
  },
};

import { AppState as DeviceState } from 'react-native';
import type { AppState, State } from './types';

const toState = (state?: string | null): State =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const appState: AppState = {
  current: () => toState(DeviceState.currentState),
  onChange(listener) {
    const subscription = DeviceState.addEventListener('change', (state) => listener(toState(state)));
    return () => subscription.remove();
  },
};

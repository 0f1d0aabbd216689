import { BackHandler } from 'react-native';
import { addHandler, pressBack as press } from './handlers';
import type { Back } from './types';

// Also register each handler with React Native, to keep its order relative to the handlers of React
// Navigation.
export const onBackKey: Back['onBackKey'] = (handler) => {
  const removeHandler = addHandler(handler);
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => {
    removeHandler();
    subscription.remove();
  };
};

export const pressBack: Back['pressBack'] = press;

export const onEscape: Back['onEscape'] = () => () => {};

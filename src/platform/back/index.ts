import { BackHandler } from 'react-native';
import { addBackHandler, pressBack as press } from './handlers';
import type { Back } from './types';

// Also register each handler with React Native, so that it keeps its order relative to React Navigation's
// handlers.
export const onBackKey: Back['onBackKey'] = (handler) => {
  const removeHandler = addBackHandler(handler);
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => {
    removeHandler();
    subscription.remove();
  };
};

export const pressBack: Back['pressBack'] = press;

export const onEscape: Back['onEscape'] = () => () => {};

import { BackHandler } from 'react-native';
import { addBackHandler, pressBack as press } from './handlers';
import type { Back } from './types';

// Also register each handler with React Native, which calls all handlers from newest to oldest, including
// those of React Navigation.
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

import { BackHandler } from 'react-native';
import { addHandler, pressBack as press } from './handlers';
import type { Back } from './types';

// Each handler is registered with React Native too, to keep its order among the navigation library's
// handlers.
export const onBackKey: Back['onBackKey'] = (handler) => {
  const remove = addHandler(handler);
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => {
    remove();
    subscription.remove();
  };
};

export const pressBack: Back['pressBack'] = press;

export const onEscape: Back['onEscape'] = () => () => {};

import { Alert as DeviceAlert } from 'react-native';
import { defaultButton } from './default-button';
import type { ShowAlert } from './types';

export { setDefaultButton } from './default-button';
export { alertQueue, ask } from './queue';

export const showAlert: ShowAlert = ({ title = '', message, buttons }) =>
  DeviceAlert.alert(title, message, buttons?.length ? buttons : [{ text: defaultButton() }], {
    cancelable: false,
  });

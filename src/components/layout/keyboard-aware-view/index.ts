export { KeyboardAwareView, type KeyboardAwareViewProps, useIsKeyboardAvoided } from './KeyboardAwareView';

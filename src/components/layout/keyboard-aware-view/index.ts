export { KeyboardAwareView, type KeyboardAwareViewProps, useIsClearOfKeyboard } from './KeyboardAwareView';

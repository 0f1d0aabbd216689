export { type PinCodeHandle, PinCodeInput, type PinCodeInputProps } from './PinCodeInput';

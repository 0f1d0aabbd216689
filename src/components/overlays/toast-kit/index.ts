export { type Toast, type ToastOptions, ToastProvider, useToast } from './ToastProvider';

import { createReporting } from './create-reporting';

export const reporting = createReporting({
  onUnhandledError(report) {
    window.addEventListener('error', ({ error, message }) => report(error ?? message));
    window.addEventListener('unhandledrejection', ({ reason }) => report(reason));
  },
});

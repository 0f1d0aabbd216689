import { createReporting } from './create-reporting';

export const reporting = createReporting({
  loadClient: async (configuration) => new (await import('rollbar')).default(configuration),
  onUnhandledError(report) {
    window.addEventListener('error', ({ error, message }) => report(error ?? message));
    window.addEventListener('unhandledrejection', ({ reason }) => report(reason));
  },
});

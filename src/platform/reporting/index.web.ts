import { createReporting } from './client';

export const reporting = createReporting({
  load: async (configuration) => new (await import('rollbar')).default(configuration),
  watch(report) {
    window.addEventListener('error', ({ error, message }) => report(error ?? message));
    window.addEventListener('unhandledrejection', ({ reason }) => report(reason));
  },
});

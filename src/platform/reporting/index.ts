import '../random/install';
import { createReporting } from './client';

interface ScriptEngine {
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled(id: number, failure: unknown): void;
    }): void;
  };
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

export const reporting = createReporting({
  load: async (configuration) => new (await import('rollbar')).default(configuration),
  watch(report) {
    const handleNext = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler(async (error, isFatal) => {
      // The next handler may end the application, and the report with it.
      await Promise.race([report(error).sent, wait(1000)]);
      handleNext(error, isFatal);
    });
    (globalThis as ScriptEngine).HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_, failure) => report(failure),
    });
  },
});

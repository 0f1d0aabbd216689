import '../random/install';
import { createReporting } from './create-reporting';

interface HermesGlobal {
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled(id: number, failure: unknown): void;
    }): void;
  };
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

export const reporting = createReporting({
  onUnhandledError(report) {
    const previousHandler = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler(async (error, isFatal) => {
      // Send the report first, because the previous handler may terminate the app.
      await Promise.race([report(error).sent, wait(1000)]);
      previousHandler(error, isFatal);
    });
    (globalThis as HermesGlobal).HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_, failure) => report(failure),
    });
  },
});

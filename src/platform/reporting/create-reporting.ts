import type Rollbar from 'rollbar';
import { device } from '../device';
import type { Reporting, ReportingOptions } from './types';

type RollbarClient = Pick<Rollbar, 'error' | 'debug'>;

interface ReportingPlatform {
  /**
   * Calls `report` for every unhandled error. The `sent` promise that `report` returns resolves once the
   * report has been sent.
   */
  onUnhandledError(report: (failure: unknown) => { sent: Promise<void> }): void;
}

const loadClient = async (configuration: Rollbar.Configuration): Promise<RollbarClient> =>
  new (await import('rollbar')).default(configuration);

const toErrorOrString = (failure: unknown) => (failure instanceof Error ? failure : String(failure));

/**
 * Sets up error reporting. The Rollbar client is large, so it loads only after launch or with the first
 * report.
 */
export function createReporting({ onUnhandledError }: ReportingPlatform): Reporting {
  let getClient: (() => Promise<RollbarClient>) | null = null;

  const sendReport = (level: 'error' | 'debug', message: string | Error, data: object) =>
    new Promise<void>((resolve, reject) => {
      getClient?.()
        .then((client) => client[level](message, data, () => resolve()))
        .catch(reject);
    }).catch((error) => console.warn('Failed to send an error report', error));

  return {
    start({
      loadClientAfter,
      codeVersion,
      describeFailure = toErrorOrString,
      environment,
      scrub,
      token,
    }: ReportingOptions) {
      if (!token) return;
      let clientPromise: Promise<RollbarClient> | undefined;
      getClient = () => {
        clientPromise ??= loadClient({
          accessToken: token,
          environment,
          scrubFields: scrub,
          scrubTelemetryInputs: true,
          // Turn off Rollbar's telemetry, which would record cart IDs and tokens. It also needs a DOM, which
          // phones lack.
          autoInstrument: false,
          // Unhandled errors are reported by `onUnhandledError` instead, which works even before the client
          // has loaded.
          captureUncaught: false,
          captureUnhandledRejections: false,
          // In browsers, Rollbar adds the page's URL. Remove it, because it may contain a secret, such as a
          // gift token.
          transform(data) {
            delete data.request;
          },
          payload: {
            device: { os: device.os, ...device.facts() },
            client: { javascript: { code_version: codeVersion } },
          },
        });
        return clientPromise;
      };
      // If loading fails, let the next report retry.
      void loadClientAfter?.then(getClient).catch(() => {
        clientPromise = undefined;
      });
      onUnhandledError((failure) => {
        const message = describeFailure(failure);
        return { sent: message === null ? Promise.resolve() : sendReport('error', message, {}) };
      });
    },
    send(level, text, data) {
      if (getClient) sendReport(level, text, data);
      else console[level](text, data);
    },
  };
}

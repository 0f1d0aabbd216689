import type Rollbar from 'rollbar';
import { device } from '../device';
import type { Reporting, ReportingOptions } from './types';

type Client = Pick<Rollbar, 'error' | 'debug'>;

interface ReportingPlatform {
  loadClient(configuration: Rollbar.Configuration): Promise<Client>;
  /** Calls `report` for every unhandled error. `sent` resolves when the report has been sent. */
  onUnhandledError(report: (failure: unknown) => { sent: Promise<void> }): void;
}

const toErrorOrString = (failure: unknown) => (failure instanceof Error ? failure : String(failure));

/**
 * Creates the error reporting. The client is large, so it loads after launch. Earlier reports wait for it.
 */
export function createReporting({ loadClient, onUnhandledError }: ReportingPlatform): Reporting {
  let getClient: (() => Promise<Client>) | null = null;

  const sendReport = (level: 'error' | 'debug', message: string | Error, data: object) =>
    new Promise<void>((resolve, reject) => {
      getClient?.()
        .then((client) => client[level](message, data, () => resolve()))
        .catch(reject);
    }).catch((error) => console.warn('Failed to send the report', error));

  return {
    start({
      loadAfter,
      codeVersion,
      describeFailure = toErrorOrString,
      environment,
      scrub,
      token,
    }: ReportingOptions) {
      if (!token) return;
      let clientPromise: Promise<Client> | undefined;
      getClient = () => {
        clientPromise ??= loadClient({
          accessToken: token,
          environment,
          scrubFields: scrub,
          scrubTelemetryInputs: true,
          // Rollbar's telemetry would record cart IDs and tokens. It also needs a DOM, which phones lack.
          autoInstrument: false,
          // `onUnhandledError` captures errors instead, because it works before the client has loaded.
          captureUncaught: false,
          captureUnhandledRejections: false,
          // Remove the page's URL, which Rollbar adds in browsers. It may contain a secret, such as a gift's
          // token.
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
      void loadAfter?.then(getClient).catch(() => {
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

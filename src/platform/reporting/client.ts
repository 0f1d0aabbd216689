import type Rollbar from 'rollbar';
import { device } from '../device';
import type { Reporting, ReportingOptions } from './types';

type Client = Pick<Rollbar, 'error' | 'debug'>;

interface Environment {
  load(configuration: Rollbar.Configuration): Promise<Client>;
  /** Reports unhandled errors; `sent` resolves when the report has been sent. */
  watch(report: (failure: unknown) => { sent: Promise<void> }): void;
}

const inWords = (failure: unknown) => (failure instanceof Error ? failure : String(failure));

/** The client is large, so it loads after start-up; earlier reports wait for it. */
export function createReporting({ load, watch }: Environment): Reporting {
  let getClient: (() => Promise<Client>) | null = null;

  const report = (level: 'error' | 'debug', about: string | Error, data: object) =>
    new Promise<void>((resolve, reject) => {
      getClient?.()
        .then((ready) => ready[level](about, data, () => resolve()))
        .catch(reject);
    }).catch((error) => console.warn('The report could not be sent', error));

  return {
    start({ after, codeVersion, describe = inWords, environment, scrub, token }: ReportingOptions) {
      if (!token) return;
      let client: Promise<Client> | undefined;
      getClient = () => {
        client ??= load({
          accessToken: token,
          environment,
          scrubFields: scrub,
          scrubTelemetryInputs: true,
          // Its telemetry would record cart ids and tokens, and needs a DOM, which phones lack.
          autoInstrument: false,
          // `watch` captures errors instead, since it runs before the client has loaded.
          captureUncaught: false,
          captureUnhandledRejections: false,
          // In a browser it adds the page's URL, which may be a gift link or the key to a table.
          transform(data) {
            delete data.request;
          },
          payload: {
            device: { os: device.os, ...device.facts() },
            client: { javascript: { code_version: codeVersion } },
          },
        });
        return client;
      };
      // If loading fails, the next report tries again.
      void after?.then(getClient).catch(() => {
        client = undefined;
      });
      watch((failure) => {
        const about = describe(failure);
        return { sent: about === null ? Promise.resolve() : report('error', about, {}) };
      });
    },
    send(level, text, data) {
      if (getClient) report(level, text, data);
      else console[level](text, data);
    },
  };
}

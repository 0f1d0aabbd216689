import type Rollbar from 'rollbar';
import { device } from '../device';
import type { Reporting, ReportingOptions } from './types';

type Client = Pick<Rollbar, 'error' | 'debug'>;

interface Environment {
  load(configuration: Rollbar.Configuration): Promise<Client>;
  /** Reports what nobody handles; `sent` tells when the report has left. */
  watch(report: (failure: unknown) => { sent: Promise<void> }): void;
}

const inWords = (failure: unknown) => (failure instanceof Error ? failure : String(failure));

/** The client is large, so it loads after the start; what happens until then waits for it. */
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
          // Its own log of requests and pages would hold cart ids and tokens, and it expects a page on a phone.
          autoInstrument: false,
          // The failures come from `watch`, which hears them before the client is there.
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
      // Without it the next report tries again.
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

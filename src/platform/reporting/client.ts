import type Rollbar from 'rollbar';
import { device } from '../device';
import type { Reporting, ReportingOptions } from './types';

type Client = Pick<Rollbar, 'error' | 'debug'>;

interface Environment {
  load(configuration: Rollbar.Configuration): Promise<Client>;
  /** Reports what nobody handles; `sent` tells when the report has left. */
  watch(report: (failure: unknown) => { sent: Promise<void> }): void;
}

/** The client is large, so it loads after the start; what happens until then waits for it. */
export function createReporting({ load, watch }: Environment): Reporting {
  let client: Promise<Client> | null = null;

  const report = (level: 'error' | 'debug', about: string | Error, data: object) =>
    new Promise<void>((resolve, reject) => {
      client?.then((ready) => ready[level](about, data, () => resolve())).catch(reject);
    }).catch((error) => console.warn('The report could not be sent', error));

  return {
    start({ token, environment, codeVersion, scrub }: ReportingOptions) {
      if (!token) return;
      client = load({
        accessToken: token,
        environment,
        scrubFields: scrub,
        scrubTelemetryInputs: true,
        // The failures come from `watch`, which hears them before the client is there.
        captureUncaught: false,
        captureUnhandledRejections: false,
        payload: {
          device: { os: device.os, ...device.facts() },
          client: { javascript: { code_version: codeVersion } },
        },
      });
      watch((failure) => ({
        sent: report('error', failure instanceof Error ? failure : String(failure), {}),
      }));
    },
    send(level, text, data) {
      if (client) report(level, text, data);
      else console[level](text, data);
    },
  };
}

export interface ReportingOptions {
  /** Rollbar's access token. If it is empty, reports are only written to the console. */
  token: string;
  environment: string;
  codeVersion: string;
  /** Names of the fields whose values are removed from every report, at any depth. */
  scrub: string[];
  /** The Rollbar client loads when this promise resolves, or earlier if there is something to report. */
  loadClientAfter?: Promise<unknown>;
  /** Converts an unhandled failure into the report's message. Returns null to skip the report. */
  describeFailure?: (failure: unknown) => string | Error | null;
}

export interface Reporting {
  /** Starts sending reports, and reports unhandled errors automatically. */
  start(options: ReportingOptions): void;
  /** Never throws, even if the report cannot be sent. */
  send(level: 'error' | 'debug', text: string, data: object): void;
}

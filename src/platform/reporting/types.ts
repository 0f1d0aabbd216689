export interface ReportingOptions {
  /** Without one nothing is sent and reports go to the console. */
  token: string;
  environment: string;
  codeVersion: string;
  /** Members whose values never leave the device, at any depth. */
  scrub: string[];
  /** The client loads after this, or at once when there is a report. */
  after?: Promise<unknown>;
  /** Describes an unhandled failure; null means that it is not reported. */
  describe?: (failure: unknown) => string | Error | null;
}

export interface Reporting {
  /** From now on failures that nobody handles are reported too. */
  start(options: ReportingOptions): void;
  /** Never fails. */
  send(level: 'error' | 'debug', text: string, data: object): void;
}

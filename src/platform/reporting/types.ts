export interface ReportingOptions {
  /** Without one nothing is sent and reports go to the console. */
  token: string;
  environment: string;
  codeVersion: string;
  /** Members whose values never leave the device, at any depth. */
  scrub: string[];
  /** When the client may load; a report has it load at once. */
  after?: Promise<unknown>;
  /** Puts what nobody has handled into words; null when there is nothing to tell. */
  describe?: (failure: unknown) => string | Error | null;
}

export interface Reporting {
  /** From now on failures that nobody handles are reported too. */
  start(options: ReportingOptions): void;
  /** Never fails. */
  send(level: 'error' | 'debug', text: string, data: object): void;
}

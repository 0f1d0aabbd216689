export interface ReportingOptions {
  /** Without one nothing is sent and reports go to the console. */
  token: string;
  environment: string;
  codeVersion: string;
  /** Members whose values never leave the device, at any depth. */
  scrub: string[];
}

export interface Reporting {
  /** From now on failures that nobody handles are reported too. */
  start(options: ReportingOptions): void;
  /** Never fails. */
  send(level: 'error' | 'debug', text: string, data: object): void;
}

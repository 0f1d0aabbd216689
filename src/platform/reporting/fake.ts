import type { Reporting, ReportingOptions } from './types';

export const reportingFake = {
  options: null as ReportingOptions | null,
  sent: [] as { level: 'error' | 'debug'; text: string; data: object }[],
  reset() {
    reportingFake.options = null;
    reportingFake.sent = [];
  },
};

export const reporting: Reporting = {
  start(options) {
    reportingFake.options = options;
  },
  send: (level, text, data) => void reportingFake.sent.push({ level, text, data }),
};

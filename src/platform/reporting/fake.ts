import type { Reporting, ReportingOptions } from './types';

export const reportingFake = {
  options: null as ReportingOptions | null,
  sentReports: [] as { level: 'error' | 'debug'; text: string; data: object }[],
  reset() {
    reportingFake.options = null;
    reportingFake.sentReports = [];
  },
};

export const reporting: Reporting = {
  start(options) {
    reportingFake.options = options;
  },
  send: (level, text, data) => void reportingFake.sentReports.push({ level, text, data }),
};

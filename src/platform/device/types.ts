/** What is unknown is absent. */
export interface DeviceFacts {
  /** "iPhone15,2" */
  model?: string;
  brand?: string;
  name?: string;
  yearClass?: number;
  osName?: string;
  osVersion?: string;
  locales?: string[];
  currencies?: string[];
  country?: string;
  calendar?: string;
  temperatureUnit?: string;
  timeZone?: string;
  uses24HourClock?: boolean;
}

export interface Device {
  os: 'ios' | 'android' | 'web';
  /** False on a simulator. */
  isPhysical: boolean;
  /** The readable version is the version, a point and the build. */
  app: { name: string; version: string; build: string; bundleId: string };
  /** Stable while the application is installed. Treat it as a secret: it is a sign-in credential. */
  id(): Promise<string>;
  userAgent(): Promise<string>;
  /** The SIM card's country, "HK". */
  carrierCountry(): Promise<string | null>;
  facts(): DeviceFacts;
}

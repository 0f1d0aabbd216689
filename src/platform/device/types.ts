/** Properties of the device. A property is missing if its value is unknown. */
export interface DeviceFacts {
  /** For example, "iPhone15,2". */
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
  /** False on simulators and emulators. */
  isPhysical: boolean;
  /** The full version number is `<version>.<build>`. */
  app: { name: string; version: string; build: string; bundleId: string };
  /**
   * Returns an ID that stays the same while the app is installed. Treat it as a secret, because it can sign
   * the customer in.
   */
  id(): Promise<string>;
  userAgent(): Promise<string>;
  /** The country of the SIM card, such as "HK". */
  carrierCountry(): Promise<string | null>;
  facts(): DeviceFacts;
}

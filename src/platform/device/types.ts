export interface Device {
  os: 'ios' | 'android' | 'web';
  /** False on a simulator. */
  isPhysical: boolean;
  /** The readable version is the version, a point and the build. */
  app: { name: string; version: string; build: string; bundleId: string };
}

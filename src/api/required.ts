import { logger } from '@/core/logger';

/** Arguments under their names. */
type Group = Record<string, unknown>;

const isMissing = (value: unknown) =>
  !value || String(value) === '' || (typeof value === 'object' && !Object.keys(value).length);

/** An argument in a path is one segment of it, which may neither be empty nor lead elsewhere. */
export const isNoSegment = (value: unknown) => isMissing(value) || value === '.' || value === '..';

/** Whether a caller has given what a request can not do without; a group fails with any of its values. */
export function hasAll(caller: string, groups: readonly Group[], isAbsent = isMissing) {
  const missing = groups.find((group) => Object.values(group).some(isAbsent));
  if (missing) {
    const names = Object.keys(missing).map((name) => `"${name}"`);
    logger.warn(`${caller}: missing parameter ${names.join(' or ')}`);
  }
  return !missing;
}

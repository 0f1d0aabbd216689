import { logger } from '@/core/logger';

/** Arguments under their names. */
type Group = Record<string, unknown>;

const isMissing = (value: unknown) =>
  !value || String(value) === '' || (typeof value === 'object' && !Object.keys(value).length);

/** A path argument is one segment: empty, "." and ".." would change the path. */
export const isInvalidPathSegment = (value: unknown) => isMissing(value) || value === '.' || value === '..';

/** Whether all required arguments are given; a group fails when any of its values is missing. */
export function hasRequiredArguments(caller: string, groups: readonly Group[], isAbsent = isMissing) {
  const missing = groups.find((group) => Object.values(group).some(isAbsent));
  if (missing) {
    const names = Object.keys(missing).map((name) => `"${name}"`);
    logger.warn(`${caller}: missing parameter ${names.join(' or ')}`);
  }
  return !missing;
}

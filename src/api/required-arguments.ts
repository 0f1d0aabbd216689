import { logger } from '@/core/logger';

/** Arguments by name. */
type ArgumentGroup = Record<string, unknown>;

const isMissing = (value: unknown) =>
  !value || String(value) === '' || (typeof value === 'object' && !Object.keys(value).length);

/** Whether a value can't be used as a path segment. An empty segment, "." or ".." would change the path. */
export const isInvalidPathSegment = (value: unknown) => isMissing(value) || value === '.' || value === '..';

/** Whether all required arguments have a value. Logs a warning with the first incomplete group. */
export function hasRequiredArguments(
  caller: string,
  groups: readonly ArgumentGroup[],
  isInvalid = isMissing,
) {
  const incompleteGroup = groups.find((group) => Object.values(group).some(isInvalid));
  if (incompleteGroup) {
    const names = Object.keys(incompleteGroup).map((name) => `"${name}"`);
    logger.warn(`${caller}: missing parameter ${names.join(' or ')}`);
  }
  return !incompleteGroup;
}

import { logger } from '@/core/logger';

/** Maps argument names to values. If a value is missing, the warning names all arguments of the group. */
type ArgumentGroup = Record<string, unknown>;

const isMissingOrEmpty = (value: unknown) =>
  !value || String(value) === '' || (typeof value === 'object' && !Object.keys(value).length);

/** Returns whether a path segment is invalid. An empty segment, "." or ".." would change the path. */
export const isInvalidPathSegment = (value: unknown) =>
  isMissingOrEmpty(value) || value === '.' || value === '..';

/** Returns whether all arguments are valid. If not, logs a warning that names the first incomplete group. */
export function hasRequiredArguments(
  caller: string,
  groups: readonly ArgumentGroup[],
  isInvalid = isMissingOrEmpty,
) {
  const incompleteGroup = groups.find((group) => Object.values(group).some(isInvalid));
  if (incompleteGroup) {
    const names = Object.keys(incompleteGroup).map((name) => `"${name}"`);
    logger.warn(`${caller}: missing parameter ${names.join(' or ')}`);
  }
  return !incompleteGroup;
}

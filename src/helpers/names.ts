import { __CONF__ } from '@/core/config';

function arrangeNameParts<Part>(first: Part, last: Part): [Part, Part] {
  return __CONF__.LAST_NAME_FIRST ? [last, first] : [first, last];
}

type NamePart = string | null;

/** Arranges the first and last name in the order that the build settings define. */
export const nameOrderHelper = {
  orderObject: () => Object.fromEntries(nameOrderHelper.orderArray().map((field) => [field, ''])),
  orderArray: () => arrangeNameParts('firstName', 'lastName'),
  orderString: (first?: NamePart, last?: NamePart) => arrangeNameParts(first, last).join(' '),
  orderString_Comma: (first?: NamePart, last?: NamePart) => arrangeNameParts(first, last).join(', '),
};

/**
 * Returns a product title on a single line. Replaces vertical bars, which mark optional line breaks, with
 * spaces.
 */
export const getSingleLineTitle = (title?: string | null) => (title ?? '').replace(/\s*\|\s*/g, ' ').trim();

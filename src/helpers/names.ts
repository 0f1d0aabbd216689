import { __CONF__ } from '@/core/config';

function inOrder<Part>(first: Part, last: Part): [Part, Part] {
  return __CONF__.LAST_NAME_FIRST ? [last, first] : [first, last];
}

type Name = string | null;

/** First and last name in the order that the brand's customers are used to. */
export const nameOrderHelper = {
  orderObject: () => Object.fromEntries(nameOrderHelper.orderArray().map((field) => [field, ''])),
  orderArray: () => inOrder('firstName', 'lastName'),
  orderString: (first?: Name, last?: Name) => inOrder(first, last).join(' '),
  orderString_Comma: (first?: Name, last?: Name) => inOrder(first, last).join(', '),
};

/** A product's title on one line; its vertical bars mark optional line breaks. */
export const getSingleLineTitle = (title?: string | null) => (title ?? '').replace(/\s*\|\s*/g, ' ').trim();

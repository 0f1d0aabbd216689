/**
 * Whether customers can fill the basket before they have a table. This applies to dine-in methods with a code
 * other than "dineIn".
 */
export const isDineInPreOrder = ({ commerceType, code }: { commerceType?: string; code?: string }) =>
  commerceType === 'dineIn' && code !== 'dineIn';

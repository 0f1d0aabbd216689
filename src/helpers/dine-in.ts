/**
 * Returns whether customers can fill the basket before they have a table. This is the case for dine-in order
 * methods whose code is not "dineIn".
 */
export const isDineInPreOrder = ({ commerceType, code }: { commerceType?: string; code?: string }) =>
  commerceType === 'dineIn' && code !== 'dineIn';

/** A dine-in method whose code is not "dineIn" lets the customer fill the basket before a table is opened. */
export const isDineInPreOrder = ({ commerceType, code }: { commerceType?: string; code?: string }) =>
  commerceType === 'dineIn' && code !== 'dineIn';

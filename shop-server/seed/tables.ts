/*
 * Supplies sample tables and the reasons for calling staff to one. Each call to `buildTables`
 * makes new table objects, whereas `operationReasons` is a single array, built when the module
 * loads and shared by its importers.
 */
import { createSvgUrl } from '../wire/svg';
import { defineText, type Text } from '../wire/text';

export interface Table {
  code: string;
  storeId: number;
  number: string;
  subNumber: string;
  /**
   * Who can order at the table. With `order to claim`, a customer first has to add the table's existing order
   * to their account.
   */
  access: 'open' | 'members only' | 'order to claim' | 'closed';
}

/**
 * Puts each table in the same store. Because the arguments are positional, a table with special
 * access but no sub-number has to pass '' first, as `K01-MEMBER` does.
 */
const createTable = (
  code: string,
  number: string,
  subNumber = '',
  access: Table['access'] = 'open',
): Table => ({
  code,
  storeId: 201,
  number,
  subNumber,
  access,
});

export const buildTables = (): Table[] => [
  createTable('K01-05', '5'),
  createTable('K01-12B', '12', 'B'),
  createTable('K01-MEMBER', '7', '', 'members only'),
  createTable('K01-CLAIM', '8', '', 'order to claim'),
  createTable('K01-CLOSED', '9', '', 'closed'),
];

/**
 * Wraps path data in a stroked, unfilled path. The data goes into a double-quoted attribute
 * without escaping, so it must not contain a double quote.
 */
const createIcon = (path: string) =>
  createSvgUrl(
    `<path d="${path}" fill="none" stroke="#282828" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/** A reason for calling the staff to the table. */
export interface OperationReason {
  id: number;
  code: string;
  name: Text;
  iconDataUri: string;
  internalUse: boolean;
}

export const operationReasons: OperationReason[] = [
  {
    id: 1,
    code: 'call_staff',
    name: defineText('Call our staff', '呼叫店員'),
    iconDataUri: createIcon('M10 34h28M13 34a11 11 0 0 1 22 0M24 23v-4M21 19h6M8 39h32'),
    internalUse: false,
  },
  {
    id: 2,
    code: 'water',
    name: defineText('Some water, please', '加水'),
    iconDataUri: createIcon('M14 10h20l-3 29H17ZM15 20c6-3 12 3 18 0'),
    internalUse: false,
  },
  {
    id: 3,
    code: 'bill',
    name: defineText('The bill, please', '請送上賬單'),
    iconDataUri: createIcon('M13 8h22v32l-4-3-3 3-4-3-4 3-3-3-4 3ZM19 17h10M19 24h10'),
    internalUse: false,
  },
  {
    id: 4,
    code: 'clean_table',
    name: defineText('Clean the table', '清理餐枱'),
    iconDataUri: createIcon('M10 36h28M14 30l16-16 6 6-16 16'),
    internalUse: true,
  },
];

/*
 * Builds the requests for support tickets, returns and the lookup of a physical item. A return is
 * made of lines, each of which can name a reason from `fetchReturnRequestReasons`.
 */
import { isEmpty, isRecord } from '@/core/json';
import type { Item, Json } from '@/core/records';
import type { Query } from '../client';
import { createEndpoint, type Id } from '../endpoint';

export const createSupportTicket = createEndpoint('createSupportTicket', {
  method: 'post',
  request: ({
    details,
    meta: { orderReferenceNumber, email, contactNumber, title } = {},
    attachmentUuids,
  }: {
    details: string | null | undefined;
    meta?: Query;
    attachmentUuids?: string[];
  }) => {
    // Copies just these four `meta` fields, so other keys are not sent. Below, the ticket's own
    // entries are dropped if they are empty; the filter does not look inside `meta`.
    const ticket = {
      details,
      meta: { orderReferenceNumber, email, contactNumber, title },
      attachmentUuids,
    };
    return {
      path: ['support_tickets'],
      required: [{ details }],
      body: {
        data: {
          supportTicket: Object.fromEntries(Object.entries(ticket).filter(([, value]) => !isEmpty(value))),
        },
      },
    };
  },
});

/**
 * One order line to return. A request can contain several of them.
 */
export interface ReturnRequestLineInput {
  orderLineId: number;
  quantity: number;
  returnRequestReasonId?: number | null;
  remark?: string | null;
}

export const createReturnRequests = createEndpoint('createReturnRequests', {
  method: 'post',
  // The request type is always a refund without a courier service. Callers choose just the order
  // and its lines.
  request: ({
    orderId,
    returnRequestLines,
  }: {
    orderId: Id;
    returnRequestLines: ReturnRequestLineInput[];
  }) => ({
    path: ['return_requests'],
    body: {
      data: {
        returnRequest: { requireCourierService: false, requestType: 'refund', orderId, returnRequestLines },
      },
    },
  }),
});

export const fetchReturnRequestReasons = createEndpoint('fetchReturnRequestReasons', {
  listKey: 'returnRequestReasons',
  request: ({ page = 1 }: { page?: number }) => ({ path: ['return_request_reasons'], query: { page } }),
});

/** Fetches a physical item by the reference from its QR code. */
export const fetchItemByRef = createEndpoint('fetchItemByRef', {
  request: ({ ref }: { ref: Id }) => ({ isUnversioned: true, path: ['items', { ref }] }),
  // There is no `recordKey` here, so the item is checked explicitly. A response whose `item` is
  // not a record counts as invalid.
  isDataValid: (data) => isRecord(data?.item),
  // Returns `meta` next to the item, because it is a sibling of `item` in the response.
  parseResponse: ({ data }): { item: Item; meta: Json } => ({ item: data?.item, meta: data?.meta }),
});

/*
 * Lists push messages, fetches a single one and records that a message was read. The unread
 * messages come from the same path as the full list, narrowed by a scope. Marking a message as
 * read posts a new track record beneath that message instead of updating the message itself, so
 * the lists have to be fetched again to show the change.
 */
import { createEndpoint, type Id } from '../endpoint';

export const fetchPushMessages = createEndpoint('fetchPushMessages', {
  listKey: 'pushMessages',
  request: ({ page = 1 }: { page?: number }) => ({
    path: ['push_messages'],
    query: { sortBy: 'created_at_desc', page },
  }),
});

export const fetchPushMessage = createEndpoint('fetchPushMessage', {
  recordKey: 'pushMessage',
  request: ({ id }: { id: Id }) => ({
    path: ['push_messages', { id }],
    query: { includes: 'push_messages.dynamic_template_content', sortBy: 'created_at_desc' },
  }),
});

/** Fetches the unread messages. Their total number is in `count`. */
export const fetchUnreadPushMessages = createEndpoint('fetchUnreadPushMessages', {
  listKey: 'pushMessages',
  request: ({ page = 1 }: { page?: number }) => ({
    path: ['push_messages'],
    // The timestamp prevents caches from returning an outdated count.
    query: { scopes: ['unread'], _t: String(Date.now()), page },
  }),
});

export const createPushMessageReadRecord = createEndpoint('createPushMessageReadRecord', {
  method: 'post',
  request: ({ id }: { id: Id }) => ({
    path: ['push_messages', { id }, 'push_message_device_track_records'],
    body: { data: { pushMessageDeviceTrackRecord: { action: 'read' } } },
  }),
});

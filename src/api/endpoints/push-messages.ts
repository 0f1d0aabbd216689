import { endpoint, type Id } from '../endpoint';

export const fetchPushMessages = endpoint('fetchPushMessages', {
  listKey: 'pushMessages',
  request: ({ page = 1 }: { page?: number }) => ({
    path: ['push_messages'],
    query: { sortBy: 'created_at_desc', page },
  }),
});

export const fetchPushMessage = endpoint('fetchPushMessage', {
  recordKey: 'pushMessage',
  request: ({ id }: { id: Id }) => ({
    path: ['push_messages', { id }],
    query: { includes: 'push_messages.dynamic_template_content', sortBy: 'created_at_desc' },
  }),
});

/** Its `count` is the number of unread messages. */
export const fetchUnreadPushMessages = endpoint('fetchUnreadPushMessages', {
  listKey: 'pushMessages',
  request: ({ page = 1 }: { page?: number }) => ({
    path: ['push_messages'],
    // The timestamp keeps caches from answering with an old count.
    query: { scopes: ['unread'], _t: String(Date.now()), page },
  }),
});

export const createPushMessageReadRecord = endpoint('createPushMessageReadRecord', {
  method: 'post',
  request: ({ id }: { id: Id }) => ({
    path: ['push_messages', { id }, 'push_message_device_track_records'],
    body: { data: { pushMessageDeviceTrackRecord: { action: 'read' } } },
  }),
});

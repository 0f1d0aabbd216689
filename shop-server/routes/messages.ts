import { deliver } from '../state/proofs';
import type { PushMessage } from '../state/records';
import { type Ask, found } from '../wire/ask';
import { Bare, type Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { picture } from '../wire/pictures';

const view = ({ id, title, content, picture: name, data, sentAt, readAt }: PushMessage) => ({
  id,
  title,
  content,
  excerpt: content,
  sentAt,
  readAt,
  image: name ? picture(name) : null,
  customPushNotificationData: data,
});

const mine = ({ shop, customer }: Ask) =>
  customer ? shop.pushMessages.filter(({ userId }) => userId === customer.id) : [];

export const messageRoutes: Routes = {
  'GET push_messages': (ask) => {
    const unread = ask.many('scopes').includes('unread');
    return list(
      ask,
      'pushMessages',
      mine(ask).filter(({ readAt }) => !unread || readAt === null),
      view,
    );
  },
  'GET push_messages/:id': (ask) => {
    ask.member();
    return { pushMessage: view(found(mine(ask).find(({ id }) => id === ask.id()))) };
  },
  'POST push_messages/:id/push_message_device_track_records': (ask) => {
    ask.member();
    const message = found(mine(ask).find(({ id }) => id === ask.id()));
    if (ask.sent('pushMessageDeviceTrackRecord').action === 'read') message.readAt ??= ask.shop.clock.now();
    return {};
  },
  'POST support_tickets': (ask) => {
    const { details, meta = {} } = ask.sent('supportTicket');
    if (!details) throw new Refusal(10010);
    const to = [meta.title, meta.email, meta.contactNumber, meta.orderReferenceNumber]
      .filter(Boolean)
      .join(', ');
    deliver(ask.shop, { kind: 'Support ticket', to, text: String(details) });
    return {};
  },
  'PUT /api/me/devices/update_current': ({ body }) => new Bare({ device: body.device ?? {} }),
  'POST /api/track_event': ({ body }) => new Bare({ metric: body.metric ?? {} }),
};

import { deliver } from '../state/proofs';
import type { PushMessage } from '../state/records';
import { Bare, type Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { picture } from '../wire/pictures';
import { found, type ShopRequest } from '../wire/shop-request';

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

const mine = ({ shop, customer }: ShopRequest) =>
  customer ? shop.pushMessages.filter(({ userId }) => userId === customer.id) : [];

export const messageRoutes: Routes = {
  'GET push_messages': (req) => {
    const unread = req.many('scopes').includes('unread');
    return list(
      req,
      'pushMessages',
      mine(req).filter(({ readAt }) => !unread || readAt === null),
      view,
    );
  },
  'GET push_messages/:id': (req) => {
    req.member();
    return { pushMessage: view(found(mine(req).find(({ id }) => id === req.id()))) };
  },
  'POST push_messages/:id/push_message_device_track_records': (req) => {
    req.member();
    const message = found(mine(req).find(({ id }) => id === req.id()));
    if (req.sent('pushMessageDeviceTrackRecord').action === 'read') message.readAt ??= req.shop.clock.now();
    return {};
  },
  'POST support_tickets': (req) => {
    const { details, meta = {} } = req.sent('supportTicket');
    if (!details) throw new Refusal(10010);
    const to = [meta.title, meta.email, meta.contactNumber, meta.orderReferenceNumber]
      .filter(Boolean)
      .join(', ');
    deliver(req.shop, { kind: 'Support ticket', to, text: String(details) });
    return {};
  },
  'PUT /api/me/devices/update_current': ({ body }) => new Bare({ device: body.device ?? {} }),
  'POST /api/track_event': ({ body }) => new Bare({ metric: body.metric ?? {} }),
};

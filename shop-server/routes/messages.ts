import { sendMessage } from '../state/proofs';
import type { PushMessage } from '../state/records';
import { type Routes, UnwrappedResponse } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { picture } from '../wire/pictures';
import { ensureFound, type ShopRequest } from '../wire/shop-request';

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
    const unread = req.getParams('scopes').includes('unread');
    return list(
      req,
      'pushMessages',
      mine(req).filter(({ readAt }) => !unread || readAt === null),
      view,
    );
  },
  'GET push_messages/:id': (req) => {
    req.requireMember();
    return { pushMessage: view(ensureFound(mine(req).find(({ id }) => id === req.getId()))) };
  },
  'POST push_messages/:id/push_message_device_track_records': (req) => {
    req.requireMember();
    const message = ensureFound(mine(req).find(({ id }) => id === req.getId()));
    if (req.getPayload('pushMessageDeviceTrackRecord').action === 'read')
      message.readAt ??= req.shop.clock.now();
    return {};
  },
  'POST support_tickets': (req) => {
    const { details, meta = {} } = req.getPayload('supportTicket');
    if (!details) throw new ErrorResponse(10010);
    const to = [meta.title, meta.email, meta.contactNumber, meta.orderReferenceNumber]
      .filter(Boolean)
      .join(', ');
    sendMessage(req.shop, { kind: 'Support ticket', to, text: String(details) });
    return {};
  },
  'PUT /api/me/devices/update_current': ({ body }) => new UnwrappedResponse({ device: body.device ?? {} }),
  'POST /api/track_event': ({ body }) => new UnwrappedResponse({ metric: body.metric ?? {} }),
};

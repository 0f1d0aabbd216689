/*
 * Shows customers their push messages, records when they read them and accepts support tickets.
 * The message routes all select from `getOwnMessages`, so another customer's message counts as not
 * found. Guests get an empty list, but opening or tracking a single message requires a sign-in.
 * The device and event routes store nothing and return part of the request body.
 */
import type { PushMessage } from '../state/records';
import type { Shop } from '../state/shop';
import { sendMessage } from '../state/verification-codes';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import { toPictureJson } from '../wire/pictures';
import { type Routes, UnwrappedResponse } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';

/** Returns the picture of the product or colour option that the message opens. */
function findProductPicture({ index }: Shop, { type, id }: PushMessage['data']) {
  // A product is represented by its first colour option. With any other type, or an id that isn't
  // in the index, the result is undefined.
  const colorOption =
    type === 'color_option'
      ? index.colorOptionById.get(Number(id))
      : type === 'product'
        ? index.colorOptionsByProduct.get(Number(id))?.[0]
        : undefined;
  return colorOption?.pictures[0];
}

function toPushMessageJson(
  { id, title, content, picture, data, sentAt, readAt }: PushMessage,
  { shop }: ShopRequest,
) {
  // The message's own picture takes precedence. If the lookup finds nothing either, `image` is
  // null.
  const pictureName = picture ?? findProductPicture(shop, data);
  return {
    id,
    title,
    content,
    excerpt: content,
    sentAt,
    readAt,
    image: pictureName ? toPictureJson(pictureName) : null,
    customPushNotificationData: data,
  };
}

const getOwnMessages = ({ shop, customer }: ShopRequest) =>
  customer ? shop.pushMessages.filter(({ userId }) => userId === customer.id) : [];

export const messageRoutes: Routes = {
  'GET push_messages': (req) => {
    // Without the `unread` scope, the filter below lets every message through.
    const onlyUnread = req.getParams('scopes').includes('unread');
    return paginate(
      req,
      'pushMessages',
      getOwnMessages(req).filter(({ readAt }) => !onlyUnread || readAt === null),
      (message) => toPushMessageJson(message, req),
    );
  },
  'GET push_messages/:id': (req) => {
    req.requireMember();
    const message = ensureFound(getOwnMessages(req).find(({ id }) => id === req.getId()));
    return { pushMessage: toPushMessageJson(message, req) };
  },
  'POST push_messages/:id/push_message_device_track_records': (req) => {
    req.requireMember();
    const message = ensureFound(getOwnMessages(req).find(({ id }) => id === req.getId()));
    // `??=` keeps the time of the first reading when the app reports it again. Other actions are
    // accepted without effect.
    if (req.getPayload('pushMessageDeviceTrackRecord').action === 'read')
      message.readAt ??= req.shop.clock.now();
    return {};
  },
  'POST support_tickets': (req) => {
    const { details, meta = {} } = req.getPayload('supportTicket');
    if (!details) throw new ErrorResponse(10010);
    // Missing contact fields are dropped so that no stray commas remain: the title "Late parcel"
    // and the order number "OR-12" give "Late parcel, OR-12". If all are missing, the ticket is
    // still sent, with an empty `to`.
    const contactDetails = [meta.title, meta.email, meta.contactNumber, meta.orderReferenceNumber]
      .filter(Boolean)
      .join(', ');
    sendMessage(req.shop, { kind: 'Support ticket', to: contactDetails, text: String(details) });
    return {};
  },
  'PUT /api/me/devices/update_current': ({ body }) => new UnwrappedResponse({ device: body.device ?? {} }),
  'POST /api/track_event': ({ body }) => new UnwrappedResponse({ metric: body.metric ?? {} }),
};

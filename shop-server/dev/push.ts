import type { ServerResponse } from 'node:http';
import type { FastifyInstance } from 'fastify';
import type { Shop } from '../state/shop';
import { toWireFormat } from '../wire/convert';
import { Redirect, type Routes } from '../wire/routing';
import { ensureFound, type Json } from '../wire/shop-request';
import { isChineseLocale, type Text } from '../wire/text';

/** Open event streams that send notifications to browsers, by device ID. */
const openStreams = new Map<string, Set<ServerResponse>>();

interface Notification {
  title: Text;
  body: Text;
  data: Record<string, Json>;
}

interface Receiver {
  /** Null for guests, who have no inbox and can only be reached on their device. */
  userId: number | null;
  device: string | null;
}

const getDeviceIds = ({ userIdByDevice }: Shop, { userId, device }: Receiver) =>
  userId === null
    ? [device ?? '']
    : [...userIdByDevice].filter(([, lastUserId]) => lastUserId === userId).map(([id]) => id);

/**
 * Adds a message to the customer's inbox, and pushes it to their devices. A device belongs to the customer
 * who used it last.
 */
export function notify(shop: Shop, receiver: Receiver, { title, body, data }: Notification) {
  const { userId } = receiver;
  const id = shop.nextId('pushMessage');
  if (userId !== null) {
    const sentAt = shop.clock.now();
    shop.pushMessages.unshift({
      id,
      userId,
      title,
      content: body,
      picture: null,
      data,
      sentAt,
      readAt: null,
    });
  }
  const locale = shop.users.find((user) => user.id === userId)?.locale;
  const wireOptions = { chinese: isChineseLocale(locale), simplified: locale === 'zh-CN', origin: '' };
  const pushMessage = userId === null ? undefined : { id };
  const eventData = JSON.stringify(
    toWireFormat({ title, body, data: { ...data, pushMessage } }, wireOptions),
  );
  for (const device of getDeviceIds(shop, receiver)) {
    for (const stream of openStreams.get(device) ?? []) stream.write(`data: ${eventData}\n\n`);
  }
  return id;
}

export const pushRoutes: Routes = {
  'POST /dev/push': ({ shop, body }) => {
    const { customer, title = '', body: text = '', data = {} } = body;
    const user = ensureFound(
      shop.users.find(({ id, email }) => [String(id), email].includes(String(customer))),
    );
    const id = notify(shop, { userId: user.id, device: null }, { title, body: text, data });
    return new Redirect('/dev/messages', { id });
  },
};

/** Adds the route that streams notifications to a browser until the browser disconnects. */
export function streamNotifications(app: FastifyInstance) {
  app.get<{ Params: { device: string } }>('/dev/push/:device', (request, reply) => {
    reply.hijack();
    const { device } = request.params;
    const stream = reply.raw;
    const deviceStreams = openStreams.get(device) ?? new Set();
    openStreams.set(device, deviceStreams.add(stream));
    stream.on('close', () => {
      deviceStreams.delete(stream);
      if (!deviceStreams.size) openStreams.delete(device);
    });
    stream.writeHead(200, {
      ...(reply.getHeaders() as Record<string, string>),
      'content-type': 'text/event-stream',
      'cache-control': 'no-cache',
    });
    stream.write(': listening\n\n');
  });
  app.get('/dev/ip', (request, reply) => reply.type('text/plain').send(request.ip));
}

import type { ServerResponse } from 'node:http';
import type { FastifyInstance } from 'fastify';
import type { Shop } from '../state/shop';
import { toWire } from '../wire/convert';
import { Redirect, type Routes } from '../wire/edge';
import { ensureFound, type Json } from '../wire/shop-request';
import type { Text } from '../wire/text';

/** Browsers that wait for notifications, by device. */
const listeners = new Map<string, Set<ServerResponse>>();

interface Notification {
  title: Text;
  body: Text;
  data: Record<string, Json>;
}

interface Receiver {
  /** Guests have no inbox; their device is all that is known of them. */
  userId: number | null;
  device: string | null;
}

const devicesOf = ({ deviceUsers }: Shop, { userId, device }: Receiver) =>
  userId === null
    ? [device ?? '']
    : [...deviceUsers].filter(([, owner]) => owner === userId).map(([id]) => id);

/** Puts a message into the inbox and shows it on every device from which the customer last asked. */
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
  const locale = shop.users.find((user) => user.id === userId)?.locale ?? 'en-HK';
  const reader = { chinese: locale !== 'en-HK', simplified: locale === 'zh-CN', origin: '' };
  const pushMessage = userId === null ? undefined : { id };
  const text = JSON.stringify(toWire({ title, body, data: { ...data, pushMessage } }, reader));
  for (const device of devicesOf(shop, receiver)) {
    for (const listener of listeners.get(device) ?? []) listener.write(`data: ${text}\n\n`);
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

/** A stream that stays open for as long as its browser listens. */
export function streamNotifications(app: FastifyInstance) {
  app.get<{ Params: { device: string } }>('/dev/push/:device', (request, reply) => {
    reply.hijack();
    const { device } = request.params;
    const stream = reply.raw;
    const waiting = listeners.get(device) ?? new Set();
    listeners.set(device, waiting.add(stream));
    stream.on('close', () => {
      waiting.delete(stream);
      if (!waiting.size) listeners.delete(device);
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

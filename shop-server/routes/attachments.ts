import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Attachment } from '../state/records';
import type { Shop } from '../state/shop';
import { type Routes, sendError } from '../wire/edge';
import { ErrorResponse, notFound } from '../wire/errors';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText, RawValue } from '../wire/text';

const attachmentView = ({ id, key, contentType }: Attachment) => ({
  attachment: {
    id,
    uuid: key,
    directUploadData: {
      uploadUrl: '{{origin}}/dev/uploads',
      fileFieldName: 'file',
      params: new RawValue({ key, 'Content-Type': contentType, successActionStatus: '201' }),
    },
  },
});

const owned = ({ shop, pathParams: path, customer }: ShopRequest) =>
  ensureFound(shop.attachments.find(({ id, userId }) => id === Number(path.id) && userId === customer?.id));

function announce(req: ShopRequest) {
  const { shop, customer } = req;
  const { attachmentableNamespace: purpose, checksum, contentType } = req.getPayload('attachment');
  if (!/^[0-9a-f]{32}$/.test(checksum)) throw damaged();
  const id = shop.nextId('attachment');
  const key = crypto.randomUUID();
  const attachment = { id, key, userId: customer?.id, purpose, checksum, contentType, bytes: null };
  shop.attachments.push(attachment);
  return attachmentView(attachment);
}

const damaged = () =>
  new ErrorResponse(422, {
    fields: {
      attachment: { checksum: defineText('The file did not arrive whole.', '檔案未能完整上載。') },
    },
  });

function finish(req: ShopRequest) {
  const attachment = owned(req);
  const { key, bytes, checksum, purpose } = attachment;
  if (req.getPayload('attachment').stateEvents?.includes('finish_upload')) {
    if (!bytes || createHash('md5').update(bytes).digest('hex') !== checksum) throw damaged();
    if (purpose === 'avatar_image') req.requireMember().avatarKey = key;
  }
  return attachmentView(attachment);
}

export const attachmentRoutes: Routes = {
  'POST attachments': announce,
  'GET attachments/:id': (req) => attachmentView(owned(req)),
  'PUT attachments/:id': finish,
};

/** The storage to which files are posted; it is as strict as a real one about the order of the fields. */
export function storeUploads(app: FastifyInstance, shop: () => Shop) {
  app.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, (_, body, done) => done(null, body));
  app.post('/dev/uploads', async (request, reply) => {
    const headers = { 'content-type': request.headers['content-type'] ?? '' };
    const form: unknown = await new Response(request.body as Buffer<ArrayBuffer>, { headers }).formData();
    const fields = [...(form as Iterable<[string, string | File]>)];
    const [name, file] = fields.at(-1) ?? [];
    const attachment = shop().attachments.find(({ key }) => key === new Map(fields).get('key'));
    if (!attachment || name !== 'file' || !(file instanceof File))
      throw new ErrorResponse(403, { status: 403 });
    attachment.bytes = Buffer.from(await file.arrayBuffer());
    return reply.code(201).send();
  });
  app.get<{ Params: { key: string } }>('/dev/uploads/:key', (request, reply) => {
    const file = shop().attachments.find(({ key }) => key === request.params.key);
    if (!file?.bytes) return sendError(notFound(), request, reply);
    return reply.type(file.contentType).send(file.bytes);
  });
}

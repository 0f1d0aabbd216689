/*
 * Handles file uploads in three steps. The client first registers an attachment with its checksum
 * and receives a key and upload form data. It then posts the file to the storage route, which
 * finds the attachment by that key and keeps the bytes in memory. Finally it reports the end of
 * the upload, and the server compares the bytes with the checksum before it uses the file, for
 * example as an avatar.
 */
import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Attachment } from '../state/records';
import type { Shop } from '../state/shop';
import { createNotFoundError, ErrorResponse } from '../wire/errors';
import { type Routes, sendError } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText, RawValue } from '../wire/text';

const toAttachmentJson = ({ id, key, contentType }: Attachment) => ({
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

const getRequestedAttachment = ({ shop, pathParams: params, customer }: ShopRequest) =>
  ensureFound(shop.attachments.find(({ id, userId }) => id === Number(params.id) && userId === customer?.id));

function createAttachment(req: ShopRequest) {
  const { shop, customer } = req;
  const { attachmentableNamespace: purpose, checksum, contentType } = req.getPayload('attachment');
  // Expects an MD5 digest as 32 lowercase hex digits, the form that updateAttachment computes. An
  // uppercase digest could never match there, so it is refused at the start.
  if (!/^[0-9a-f]{32}$/.test(checksum)) throw createChecksumError();
  const id = shop.nextId('attachment');
  const key = crypto.randomUUID();
  // `bytes` stays null until the storage route receives the file. Until then, finishing the upload
  // fails and the download route answers "not found".
  const attachment = { id, key, userId: customer?.id, purpose, checksum, contentType, bytes: null };
  shop.attachments.push(attachment);
  return toAttachmentJson(attachment);
}

const createChecksumError = () =>
  new ErrorResponse(422, {
    fieldErrors: {
      attachment: { checksum: defineText('The file did not arrive whole.', '檔案未能完整上載。') },
    },
  });

function updateAttachment(req: ShopRequest) {
  const attachment = getRequestedAttachment(req);
  const { key, bytes, checksum, purpose } = attachment;
  // Other updates change nothing and just return the attachment.
  if (req.getPayload('attachment').stateEvents?.includes('finish_upload')) {
    if (!bytes || createHash('md5').update(bytes).digest('hex') !== checksum) throw createChecksumError();
    // Runs after the checksum test, so a damaged file never replaces the customer's current
    // avatar.
    if (purpose === 'avatar_image') req.requireMember().avatarKey = key;
  }
  return toAttachmentJson(attachment);
}

export const attachmentRoutes: Routes = {
  'POST attachments': createAttachment,
  'GET attachments/:id': (req) => toAttachmentJson(getRequestedAttachment(req)),
  'PUT attachments/:id': updateAttachment,
};

/**
 * Adds the routes of a fake file storage service. Like real services, it rejects uploads in which the file is
 * not the last form field.
 */
export function addUploadRoutes(app: FastifyInstance, getShop: () => Shop) {
  // Keeps the multipart body as a raw buffer, which the upload handler parses itself.
  app.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, (_, body, done) => done(null, body));
  app.post('/dev/uploads', async (request, reply) => {
    const headers = { 'content-type': request.headers['content-type'] ?? '' };
    // Wraps the body in a `Response` to use its built-in form parser. The original content type
    // must go with it, because it contains the boundary that separates the fields.
    const formData: unknown = await new Response(request.body as Buffer<ArrayBuffer>, { headers }).formData();
    const fields = [...(formData as Iterable<[string, string | File]>)];
    const [lastFieldName, file] = fields.at(-1) ?? [];
    // Calls `getShop` in each request, not once at registration, so the handler works with the
    // shop that is current at that moment.
    const attachment = getShop().attachments.find(({ key }) => key === new Map(fields).get('key'));
    if (!attachment || lastFieldName !== 'file' || !(file instanceof File))
      throw new ErrorResponse(403, { status: 403 });
    attachment.bytes = Buffer.from(await file.arrayBuffer());
    return reply.code(201).send();
  });
  app.get<{ Params: { key: string } }>('/dev/uploads/:key', (request, reply) => {
    const attachment = getShop().attachments.find(({ key }) => key === request.params.key);
    if (!attachment?.bytes) return sendError(createNotFoundError(), request, reply);
    return reply.type(attachment.contentType).send(attachment.bytes);
  });
}

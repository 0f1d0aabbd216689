import type { Attachment } from '@/core/records';
import { atob } from '@/helpers/utils';
import { getFileDigest } from '@/platform/file-digest';
import { uuid } from '@/platform/random';
import { cancelRequest } from '../cancel-request';
import type { Query } from '../client';
import { endpoint, type Id } from '../endpoint';
import { convertResponseToErrorObject } from '../error';
import { fetchText, type TextResponse } from '../fetch-text';
import { hasRequiredArguments } from '../required-arguments';
import type { RequestScope } from '../scope';

interface NewAttachment {
  /** What the file is for, such as "avatar_image". */
  namespace: string | null | undefined;
  /** The kind of record that it belongs to. */
  type: string | null | undefined;
  /** The file's local URI. */
  uri: string | null | undefined;
  contentType?: string;
  filename?: string | null;
}

/** The storage expects its form fields under the names that the server gives them. */
const camelCaseStopPaths = ['data.attachment.direct_upload_data.params'];

/** Announces a file; the reply tells where it is to be uploaded. */
export const createAttachment = endpoint('createAttachment', {
  method: 'post',
  recordKey: 'attachment',
  camelCaseStopPaths,
  request: async ({ namespace, type, uri, contentType = 'image/jpeg', filename }: NewAttachment) => {
    const checksum = namespace && type && uri ? await getFileDigest(uri) : undefined;
    return {
      path: ['attachments'],
      required: [{ namespace }, { type }, { uri }],
      body: {
        data: {
          attachment: {
            attachmentableNamespace: namespace,
            attachmentableType: type,
            checksum,
            contentType,
            filename: filename || `${checksum}.${contentType.split('/')[1]}`,
          },
        },
      },
    };
  },
});

export const updateAttachment = endpoint('updateAttachment', {
  method: 'put',
  recordKey: 'attachment',
  camelCaseStopPaths,
  request: ({ id, attachment = null }: { id: Id; attachment?: Query | null }) => ({
    path: ['attachments', { id }],
    body: { data: { attachment } },
  }),
});

export const fetchAttachment = endpoint('fetchAttachment', {
  recordKey: 'attachment',
  camelCaseStopPaths,
  request: ({ id }: { id: Id }) => ({ path: ['attachments', { id }] }),
});

interface UploadFile {
  name: string;
  type: string;
  base64: string;
}

/** Sends a picture straight to the storage that its attachment names. */
export async function createS3DirectUploadImage(
  { attachment, file }: { attachment: Attachment | null | undefined; file: UploadFile | null | undefined },
  scope?: RequestScope,
): Promise<TextResponse> {
  const name = 'createS3DirectUploadImage';
  const target = attachment?.directUploadData;
  if (!hasRequiredArguments(name, [{ attachment: target?.uploadUrl }, { file }])) throw undefined;
  const signal = cancelRequest.cancelToken(scope?.createCancelKey(name) ?? name);
  const { body, contentType } = form(target?.params ?? {}, target?.fileFieldName ?? 'file', file!);
  const response = await fetchText(target!.uploadUrl!, {
    method: 'POST',
    headers: { 'Content-Type': contentType },
    body,
    signal,
  });
  if (!response.ok) throw convertResponseToErrorObject({ code: response.status });
  return response;
}

const quoted = (text: string) =>
  text.replace(/["\r\n]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase().padStart(2, '0')}`);

/** Written by hand, since phones and browsers disagree about files in forms. The file must come last. */
function form(fields: Record<string, string>, fileField: string, file: UploadFile) {
  const boundary = `form-${uuid()}`;
  const opening = (name: string) => `--${boundary}\r\nContent-Disposition: form-data; name="${quoted(name)}"`;
  const texts = Object.entries(fields).map(([name, value]) => `${opening(name)}\r\n\r\n${value}\r\n`);
  const fileHead = `${opening(fileField)}; filename="${quoted(file.name)}"\r\nContent-Type: ${file.type}\r\n\r\n`;
  const parts = [
    new TextEncoder().encode(texts.join('') + fileHead),
    Uint8Array.from(atob(file.base64), (byte) => byte.charCodeAt(0)),
    new TextEncoder().encode(`\r\n--${boundary}--\r\n`),
  ];
  const body = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    body.set(part, at);
    at += part.length;
  }
  return { body, contentType: `multipart/form-data; boundary=${boundary}` };
}

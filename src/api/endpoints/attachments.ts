import { MISSING_ARGUMENT } from '@/core/api-error';
import type { Attachment } from '@/core/records';
import { atob } from '@/helpers/utils';
import { getFileDigest } from '@/platform/file-digest';
import { uuid } from '@/platform/random';
import { cancelRequest } from '../cancel-request';
import type { Query } from '../client';
import { createEndpoint, type Id } from '../endpoint';
import { convertResponseToErrorObject } from '../error';
import { fetchText, type TextResponse } from '../fetch-text';
import { hasRequiredArguments } from '../required-arguments';
import type { RequestScope } from '../scope';

interface AttachmentInput {
  /** Purpose of the file, such as "avatar_image". */
  namespace: string | null | undefined;
  /** Type of the record that the file belongs to, such as "User". */
  type: string | null | undefined;
  /** Local URI of the file. */
  uri: string | null | undefined;
  contentType?: string;
  filename?: string | null;
}

/**
 * Path of the storage service's form fields in the response. The service expects the original field names, so
 * they must not be converted to camel case.
 */
const camelCaseStopPaths = ['data.attachment.direct_upload_data.params'];

/**
 * Registers a file with the server. The response contains the upload URL and the form fields to send with the
 * file.
 */
export const createAttachment = createEndpoint('createAttachment', {
  method: 'post',
  recordKey: 'attachment',
  camelCaseStopPaths,
  request: async ({ namespace, type, uri, contentType = 'image/jpeg', filename }: AttachmentInput) => {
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

export const updateAttachment = createEndpoint('updateAttachment', {
  method: 'put',
  recordKey: 'attachment',
  camelCaseStopPaths,
  request: ({ id, attachment = null }: { id: Id; attachment?: Query | null }) => ({
    path: ['attachments', { id }],
    body: { data: { attachment } },
  }),
});

export const fetchAttachment = createEndpoint('fetchAttachment', {
  recordKey: 'attachment',
  camelCaseStopPaths,
  request: ({ id }: { id: Id }) => ({ path: ['attachments', { id }] }),
});

interface ImageFile {
  name: string;
  type: string;
  base64: string;
}

/** Uploads an image directly to the storage service. `attachment` contains the URL and the form fields. */
export async function createS3DirectUploadImage(
  { attachment, file }: { attachment: Attachment | null | undefined; file: ImageFile | null | undefined },
  scope?: RequestScope,
): Promise<TextResponse> {
  const endpointName = 'createS3DirectUploadImage';
  const uploadData = attachment?.directUploadData;
  if (!hasRequiredArguments(endpointName, [{ attachment: uploadData?.uploadUrl }, { file }]))
    throw MISSING_ARGUMENT;
  const signal = cancelRequest.cancelToken(scope?.createCancelKey(endpointName) ?? endpointName);
  const { body, contentType } = buildMultipartForm(
    uploadData?.params ?? {},
    uploadData?.fileFieldName ?? 'file',
    file!,
  );
  const response = await fetchText(uploadData!.uploadUrl!, {
    method: 'POST',
    headers: { 'Content-Type': contentType },
    body,
    signal,
  });
  if (!response.ok) throw convertResponseToErrorObject({ code: response.status });
  return response;
}

const escapeHeaderValue = (text: string) =>
  text.replace(
    /["\r\n]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase().padStart(2, '0')}`,
  );

/**
 * Builds the multipart body by hand, because `FormData` handles files differently on phones and in browsers.
 * The file must be the last field, as the storage service requires.
 */
function buildMultipartForm(fields: Record<string, string>, fileFieldName: string, file: ImageFile) {
  const boundary = `form-${uuid()}`;
  const getPartHeader = (name: string) =>
    `--${boundary}\r\nContent-Disposition: form-data; name="${escapeHeaderValue(name)}"`;
  const fieldParts = Object.entries(fields).map(
    ([name, value]) => `${getPartHeader(name)}\r\n\r\n${value}\r\n`,
  );
  const fileHeader = `${getPartHeader(fileFieldName)}; filename="${escapeHeaderValue(file.name)}"\r\nContent-Type: ${file.type}\r\n\r\n`;
  const parts = [
    new TextEncoder().encode(fieldParts.join('') + fileHeader),
    Uint8Array.from(atob(file.base64), (byte) => byte.charCodeAt(0)),
    new TextEncoder().encode(`\r\n--${boundary}--\r\n`),
  ];
  const body = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    body.set(part, offset);
    offset += part.length;
  }
  return { body, contentType: `multipart/form-data; boundary=${boundary}` };
}

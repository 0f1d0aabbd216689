import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { filesFake } from '@/platform/file-digest/fake';
import * as api from '..';

describe('image uploads', () => {
  const receivedRequests: { url: string; body: Buffer; type: string }[] = [];
  // Receives both the registration and the upload of an image, because the shop server has no file storage.
  const storageServer = createServer(async (request, response) => {
    const { url = '', headers } = request;
    receivedRequests.push({ url, body: await buffer(request), type: headers['content-type'] ?? '' });
    const params = { acl_name: 'private', 'x-amz-date': 'today' };
    const uploadData = { upload_url: `${getStorageUrl()}/storage`, file_field_name: 'file', params };
    response.end(JSON.stringify({ data: { attachment: { id: 1, direct_upload_data: uploadData } } }));
  });
  const getStorageUrl = () => `http://127.0.0.1:${(storageServer.address() as AddressInfo).port}`;

  beforeAll(async () => {
    await new Promise<void>((resolve) => storageServer.listen(0, '127.0.0.1', resolve));
    stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: getStorageUrl() });
  });
  afterAll(() => {
    storageServer.closeAllConnections();
    storageServer.close();
  });

  test('registers an image with its checksum, then uploads it to the URL from the response', async () => {
    filesFake.files.set('file:///me', 'abc');
    const { attachment } = await api.createAttachment({
      namespace: 'avatar_image',
      type: 'User',
      uri: 'file:///me',
    });
    expect(JSON.parse(receivedRequests[0]!.body.toString()).data.attachment).toEqual({
      attachmentable_namespace: 'avatar_image',
      attachmentable_type: 'User',
      checksum: '900150983cd24fb0d6963f7d28e17f72',
      content_type: 'image/jpeg',
      filename: '900150983cd24fb0d6963f7d28e17f72.jpeg',
    });

    const file = { name: 'a "b".jpeg', type: 'image/jpeg', base64: btoa('\u00ff\u0000abc') };
    await api.createS3DirectUploadImage({ attachment, file });
    const uploadRequest = receivedRequests[1]!;
    const multipartForm = new Response(new Uint8Array(uploadRequest.body), {
      headers: { 'content-type': uploadRequest.type },
    });
    const fields = [...((await multipartForm.formData()) as unknown as Iterable<[string, string | File]>)];
    expect(fields.slice(0, 2)).toEqual([
      ['acl_name', 'private'],
      ['x-amz-date', 'today'],
    ]);
    const [fileFieldName, uploadedFile] = fields[2] as [string, File];
    expect([uploadRequest.url, fileFieldName, uploadedFile.type]).toEqual(['/storage', 'file', 'image/jpeg']);
    expect([...new Uint8Array(await uploadedFile.arrayBuffer())]).toEqual([255, 0, 97, 98, 99]);
  });

  test('fails with a network error if the storage service does not respond', async () => {
    jest.useFakeTimers();
    const fetchMock = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
    const attachment = { id: 1, directUploadData: { uploadUrl: getStorageUrl() } };
    const file = { name: 'me.jpeg', type: 'image/jpeg', base64: '' };
    const failure = api.createS3DirectUploadImage({ attachment, file }).catch((reason) => reason);
    await jest.advanceTimersByTimeAsync(60_000);
    const outcome = await Promise.race([failure, 'nothing']);
    fetchMock.mockRestore();
    jest.useRealTimers();
    expect(outcome).toMatchObject({ generalError: { code: 0 } });
  });

  test('sends no request if the file is unreadable or `namespace` is empty', async () => {
    receivedRequests.length = 0;
    const file = { namespace: 'avatar_image', type: 'User', uri: 'file:///none' };
    await expect(api.createAttachment(file)).rejects.toThrow('file:///none cannot be read');
    jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
    await expect(api.createAttachment({ ...file, namespace: '' })).rejects.toBeUndefined();
    expect(receivedRequests).toEqual([]);
  });
});

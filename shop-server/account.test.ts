/*
 * Tests the shop server over HTTP, from a member's inbox and favourites to articles, reservations,
 * maps and uploads. Before each test, the server is reset and the member signs in again, which
 * fills the shared headers. The exact counts below rely on the data that this reset restores.
 * Requests go through the helpers of the test server, except where a test reads a stream or
 * follows a URL that the server returned.
 */
import { createHash } from 'node:crypto';
import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

let headers: Record<string, string>;

// The reset has to come before the sign-in, so that the new session belongs to the restored data.
// Tests change messages, favourites and the avatar, so without it one test's writes would shift
// the counts of the next.
beforeEach(async () => {
  await shop.send('POST /dev/reset', { body: {} });
  const session = { approach: 'email', email: 'member@example.com', password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  headers = { 'x-auth-token': data.session.auth_token, 'x-device-udid': 'browser-1' };
});

test('counts the unread messages, and lowers the count when a message is read', async () => {
  const getUnreadCount = async () => {
    const data = await shop.fetchData('GET push_messages?scopes[]=unread', { headers });
    // The pagination's total covers all pages, so the count doesn't depend on how many messages
    // one page holds.
    return data.push_messages_pagination.total_count;
  };
  const { push_messages: messages, push_messages_pagination: pagination } = await shop.fetchData(
    'GET push_messages',
    {
      headers,
    },
  );
  expect([pagination.total_count, await getUnreadCount()]).toEqual([26, 5]);
  const today = new Date().toDateString();
  expect(messages.filter((message: Json) => new Date(message.sent_at).toDateString() === today)).toHaveLength(
    3,
  );
  // Reading is reported as a track record of the message. The first message has to be unread for
  // this to lower the count from 5 to 4.
  const trackRecord = { push_message_device_track_record: { action: 'read' } };
  await shop.fetchData(`POST push_messages/${messages[0].id}/push_message_device_track_records`, {
    headers,
    body: { data: trackRecord },
  });
  expect(await getUnreadCount()).toBe(4);
  // Without the member's headers, the inbox is an empty list and not somebody's messages.
  expect((await shop.fetchData('GET push_messages')).push_messages).toEqual([]);
});

test('delivers a push message to the inbox and to the connected device', async () => {
  // Sends the token together with the device ID 'browser-1', the same ID that the stream below is
  // opened for. The test repeats this request after the second sign-in, before it expects a push
  // again.
  await shop.fetchData('GET users/1', { headers });
  const stream = await fetch(`${shop.url}/dev/push/browser-1`);
  const reader = stream.body?.getReader();
  // Takes the stream's first chunk out of the way, so that the next read returns the push message.
  await reader?.read();
  await shop.send('POST /dev/push', {
    body: {
      customer: 'member@example.com',
      title: 'Hello',
      body: 'There',
      data: { type: 'store', id: '101' },
    },
  });
  const text = new TextDecoder().decode((await reader?.read())?.value);
  const [message] = (await shop.fetchData('GET push_messages', { headers })).push_messages;
  // The stream sends server-sent events, so the JSON follows a "data: " prefix. The server adds
  // the ID of the inbox message to the data, which ties the push to its entry in the inbox.
  expect(JSON.parse(text.replace('data: ', ''))).toEqual({
    title: 'Hello',
    body: 'There',
    data: { type: 'store', id: '101', push_message: { id: message.id } },
  });

  // After the sign-out, the device must not receive the member's messages. Someone else may be using it.
  await shop.fetchData('DELETE sessions', { headers });
  const sendPush = (title: string) =>
    shop.send('POST /dev/push', { body: { customer: 'member@example.com', title } });
  await sendPush('For the member only');
  const session = { approach: 'email', email: 'member@example.com', password: 'shop-server' };
  const { auth_token } = (await shop.fetchData('POST sessions', { body: { data: { session } } })).session;
  // The later key wins in the spread, so this replaces the token from before the sign-out and
  // keeps the same device ID.
  await shop.fetchData('GET users/1', { headers: { ...headers, 'x-auth-token': auth_token } });
  await sendPush('Welcome back');
  // A delivered 'For the member only' would come ahead of this message in the stream, so reading
  // 'Welcome back' next shows that it was held back.
  expect(new TextDecoder().decode((await reader?.read())?.value)).toContain('Welcome back');
  await reader?.cancel();
});

test("returns the product's picture with every message about a product", async () => {
  const [sku] = (await shop.fetchData('GET skus?code_eq=VASE-01')).skus;
  const data = { type: 'product', id: String(sku.product_id) };
  await shop.send('POST /dev/push', { body: { customer: 'member@example.com', title: 'Back', data } });
  const { push_messages: messages } = await shop.fetchData('GET push_messages?page_size=99', { headers });
  expect(messages[0].image).toEqual(sku.color_option.images[0]);
  // Collects the types of the messages without a picture. A product message that lacks one would
  // add 'product' to this list and fail the test. The large page size keeps the restored messages
  // and the new one on a single page.
  expect(
    messages
      .filter(({ image }: Json) => !image)
      .map(({ custom_push_notification_data: { type } }: Json) => type),
  ).toEqual(['assistance_request']);
});

test('adds a liked colour to the favourites, and removes it when the customer unlikes it', async () => {
  // Liking and unliking use the same request, and the liked flag decides which it is.
  const setLiked = async (id: number, liked: boolean) =>
    (
      await shop.fetchData('POST favourites', {
        headers,
        body: { data: { favourite: { favourable_type: 'ColorOption', favourable_id: id, liked } } },
      })
    ).favourite;
  const getFavouriteCount = async () =>
    (await shop.fetchData('GET favourites', { headers })).favourites_pagination.total_count;
  const [sku] = (await shop.fetchData('GET skus?code_eq=TEE-01-coral-M', { headers })).skus;
  expect([await getFavouriteCount(), sku.color_option.favourite]).toEqual([30, null]);
  const likedFavourite = await setLiked(sku.color_option_id, true);
  expect(likedFavourite.favourable.product.code).toBe('TEE-01');
  const getSkuFavourite = async () =>
    (await shop.fetchData('GET skus?code_eq=TEE-01-coral-M', { headers })).skus[0].color_option.favourite;
  expect([await getFavouriteCount(), (await getSkuFavourite()).id]).toEqual([31, likedFavourite.id]);
  // Unliking returns the favourite that it removes, with the same ID. The total goes from 30 to 31
  // and back, and the colour's favourite is null again.
  expect((await setLiked(sku.color_option_id, false)).id).toBe(likedFavourite.id);
  expect([await getFavouriteCount(), await getSkuFavourite()]).toEqual([30, null]);
});

// The two rows with "light" and "dark" must find the same 3 articles. Decoding the second once
// gives light%20%26%20dark, which is the first row's value and still has to be decoded again.
test.each([
  ['category', 'article_category_code_eq=making', 5],
  ['a tag that contains an encoded "&"', 'tag=light%20%26%20dark', 3],
  ['a tag that is encoded twice', 'tag=light%2520%2526%2520dark', 3],
  ['a Chinese tag', 'tag=%E8%8C%B6', 2],
])('finds articles by %s', async (_, query, count) => {
  const { articles, articles_pagination: pagination } = await shop.fetchData(`GET articles?${query}`);
  expect(pagination.total_count).toBe(count);
  const dates = articles.map((article: Json) => new Date(article.publish_start_date).getTime());
  // Newest first. The copy matters because sort changes its array in place, and the dates would
  // otherwise be compared with themselves.
  expect(dates).toEqual([...dates].sort((date, otherDate) => otherDate - date));
});

test("lets the app mark a kiosk's shopping list as closed", async () => {
  const { data_bin: dataBin } = await shop.fetchData('GET data_bins/by_slug_name/kiosk-demo');
  // Copies the stored bin and changes two fields of its data, since the whole bin is sent back and
  // must then be returned unchanged.
  const closedBin = {
    ...dataBin,
    data: { ...dataBin.data, status: 'closed', closed_at: '2031-05-06T10:00:00Z' },
  };
  await shop.fetchData('PUT data_bins/by_slug_name/kiosk-demo', { body: { data: { data_bin: closedBin } } });
  expect((await shop.fetchData('GET data_bins/by_slug_name/kiosk-demo')).data_bin).toEqual(closedBin);
  const { item, meta } = await shop.fetchData('GET /api/items/LV-0001');
  expect([(await shop.fetchData(`GET products/${item.product_id}`)).product.code, meta.sold]).toEqual([
    'JACKET-12',
    false,
  ]);
});

test('lists upcoming reservations in chronological order', async () => {
  const since = new Date().toISOString();
  const { reservations } = await shop.fetchData(`GET reservations?booking_since=${since}`, { headers });
  // Cancelled reservations stay in the list, so a client has to look at the state.
  expect(reservations.map((reservation: Json) => reservation.state)).toEqual([
    'pending',
    'pending',
    'canceled',
  ]);
  expect((await shop.fetchData('GET stores/201/reservation_detail')).reservation_details).toHaveLength(1);
  expect((await shop.fetchData('GET stores/202/reservation_detail')).reservation_details).toEqual([]);
});

test.each([
  ['a point near a building', 'geocode?latlng=22.2967,114.1721&language=en-HK', ['3 Pier Road']],
  ['a point in the sea', 'geocode?latlng=0,0', []],
  ['a place name', 'places?query=willow', ['160 Willow Street']],
  ['a country', 'places?query=Hong%20Kong%20%E9%A6%99%E6%B8%AF%20%2B852', ['Hong Kong']],
])('returns the map results for %s', async (_, path, expected) => {
  const { body } = await shop.send(`GET /dev/maps/${path}`);
  // For the point in the sea, the loop below has nothing to check, so this status is the whole
  // test of an empty result.
  expect(body.status).toBe(expected.length ? 'OK' : 'ZERO_RESULTS');
  for (const address of expected) expect(body.results[0].formatted_address).toContain(address);
});

test('sets an uploaded picture as the avatar only after the whole file has arrived', async () => {
  const bytes = new TextEncoder().encode('a picture');
  const fileDetails = {
    attachmentable_namespace: 'avatar_image',
    attachmentable_type: 'User',
    checksum: createHash('md5').update(bytes).digest('hex'),
    content_type: 'image/png',
    filename: 'me.png',
  };
  const { attachment } = await shop.fetchData('POST attachments', {
    headers,
    body: { data: { attachment: fileDetails } },
  });
  // Called twice with the same request: it fails while no file has been sent, and succeeds once
  // the bytes match the checksum given above.
  const finishUpload = () =>
    shop.send(`PUT attachments/${attachment.id}`, {
      headers,
      body: { data: { attachment: { state_events: ['finish_upload'] } } },
    });
  expect((await finishUpload()).body.errors[1].data.attachment.errors.checksum.message).toEqual([
    'The file did not arrive whole.',
  ]);
  // The server decides where the file goes, under which field name and with which extra fields.
  // The form copies these as they are and adds the file last.
  const { upload_url: uploadUrl, file_field_name: fieldName, params } = attachment.direct_upload_data;
  const form = new FormData();
  for (const [name, value] of Object.entries<string>(params)) form.append(name, value);
  form.append(fieldName, new Blob([bytes], { type: 'image/png' }), 'me.png');
  expect((await fetch(uploadUrl, { method: 'POST', body: form })).status).toBe(201);
  expect((await finishUpload()).status).toBe(200);
  const { user } = await shop.fetchData('GET users/1', { headers });
  // Compares the content behind the avatar's URL with the uploaded bytes, so a changed URL alone
  // wouldn't pass.
  expect(await (await fetch(user.avatar_image.large)).text()).toBe('a picture');
});

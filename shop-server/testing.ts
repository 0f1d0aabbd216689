import { type ShopServer, startShopServer } from './server';
import { allIncludes } from './wire/includes';

// biome-ignore lint/suspicious/noExplicitAny: replies are read the way a test expects them
export type Json = any;

interface RequestOptions {
  body?: unknown;
  headers?: Record<string, string>;
  locale?: string;
  channel?: string;
  /** What to embed in the records; everything by default. */
  includes?: string[];
}

export interface TestServer {
  url: string;
  /** Sends "GET stores" or "POST /dev/reset" and gives status and parsed reply. */
  send: (route: string, sending?: RequestOptions) => Promise<{ status: number; body: Json }>;
  /** The same for requests that succeed: the payload under `data`. */
  fetchData: (route: string, sending?: RequestOptions) => Promise<Json>;
}

/** Starts a server of its own for a test file. */
export function setupTestServer(): TestServer {
  let server: ShopServer;
  beforeAll(async () => {
    server = await startShopServer({ port: 0 });
    caller.url = server.url;
    // Its replies change a rendered screen at any moment, and React would warn of each that comes outside `act`.
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  });
  afterAll(() => server.close());

  const caller: TestServer = {
    url: '',
    async send(route, { body, headers, locale = 'en-HK', channel = 'ecom', includes = allIncludes } = {}) {
      const [method, path = ''] = route.split(' ');
      const query = `${path.includes('?') ? '&' : '?'}includes=${includes.join(',')}`;
      const target = path.startsWith('/') ? path : `/api/v2/${locale}/mobile_${channel}/${path}${query}`;
      const response = await fetch(server.url + target, {
        method,
        headers: { 'content-type': 'application/json', ...headers },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      const text = await response.text();
      return { status: response.status, body: text.startsWith('{') ? JSON.parse(text) : text };
    },
    async fetchData(route, sending) {
      const { status, body } = await caller.send(route, sending);
      if (status !== 200) throw new Error(`${route} gave ${status}: ${JSON.stringify(body)}`);
      return body.data;
    },
  };
  return caller;
}

import { type ShopServer, startShopServer } from './server';
import { allIncludes } from './wire/includes';

// biome-ignore lint/suspicious/noExplicitAny: each test knows the shape of its responses
export type Json = any;

interface RequestOptions {
  body?: unknown;
  headers?: Record<string, string>;
  locale?: string;
  channel?: string;
  /** Related records to embed in the response. Defaults to all of them. */
  includes?: string[];
}

export interface TestServer {
  url: string;
  /** Sends a request such as "GET stores" or "POST /dev/reset". Returns the status and the parsed body. */
  send: (route: string, options?: RequestOptions) => Promise<{ status: number; body: Json }>;
  /** Sends a request that must succeed, and returns the `data` of the response. */
  fetchData: (route: string, options?: RequestOptions) => Promise<Json>;
}

/** Starts a separate shop server for a test file. */
export function setupTestServer(): TestServer {
  let server: ShopServer;
  beforeAll(async () => {
    server = await startShopServer({ port: 0 });
    testServer.url = server.url;
    // Turn off React's warnings about updates outside `act`, because responses can update a rendered screen
    // at any time.
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  });
  afterAll(() => server.close());

  const testServer: TestServer = {
    url: '',
    async send(route, { body, headers, locale = 'en-HK', channel = 'ecom', includes = allIncludes } = {}) {
      const [method, path = ''] = route.split(' ');
      const query = `${path.includes('?') ? '&' : '?'}includes=${includes.join(',')}`;
      const requestPath = path.startsWith('/') ? path : `/api/v2/${locale}/mobile_${channel}/${path}${query}`;
      const response = await fetch(server.url + requestPath, {
        method,
        headers: { 'content-type': 'application/json', ...headers },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      const text = await response.text();
      return { status: response.status, body: text.startsWith('{') ? JSON.parse(text) : text };
    },
    async fetchData(route, options) {
      const { status, body } = await testServer.send(route, options);
      if (status !== 200) throw new Error(`${route} returned ${status}: ${JSON.stringify(body)}`);
      return body.data;
    },
  };
  return testServer;
}

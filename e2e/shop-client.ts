type HttpMethod = 'GET' | 'POST' | 'PUT';

/** Creates a client for the shop server at the given URL. */
export function createShopClient(url: string, fetch = globalThis.fetch) {
  async function sendRequest(method: HttpMethod, path: string, body: object = {}) {
    const response = await fetch(`${url}/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
      body: method === 'GET' ? undefined : JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${path}: ${response.status} ${await response.text()}`);
    return response.json();
  }

  /** Calls a dev endpoint, for example to change records or settings, or to simulate errors. */
  const callDevEndpoint = (method: HttpMethod, path: string, body?: object) =>
    sendRequest(method, `dev/${path}`, body);

  /** Returns the latest verification code that the shop server has sent by SMS or e-mail. */
  async function getVerificationCode(): Promise<string> {
    const { messages } = await callDevEndpoint('GET', 'messages');
    const code = (messages as { code?: string }[]).find((message) => message.code)?.code;
    if (!code) throw new Error('The shop server has not sent a verification code.');
    return code;
  }

  return { sendRequest, callDevEndpoint, getVerificationCode };
}

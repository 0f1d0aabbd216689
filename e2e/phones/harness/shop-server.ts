import { realEnvironment } from './app-process';

export const shopUrl = process.env.EXPO_PUBLIC_TRIAL_SERVER as string;

const emailByCustomer = {
  'Every Member': 'member@example.com',
  'Gift Friend': 'friend@example.com',
  'New Member': 'new@example.com',
  'Test Member': 'tester@example.com',
};
export type SampleCustomer = keyof typeof emailByCustomer;

type HttpMethod = 'GET' | 'POST' | 'PUT';

async function sendRequest(method: HttpMethod, path: string, body: object) {
  const response = await realEnvironment.fetch(`${shopUrl}/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
    body: method === 'GET' ? undefined : JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`${path}: ${response.status} ${await response.text()}`);
  return response.json();
}

/** Calls a dev endpoint of the shop server, for example to change records or to simulate errors. */
export const callDevEndpoint = (method: HttpMethod, path: string, body: object = {}) =>
  sendRequest(method, `dev/${path}`, body);

/** Returns the latest verification code that the shop has sent by SMS or e-mail. */
export async function getVerificationCode(): Promise<string> {
  const { messages } = await callDevEndpoint('GET', 'messages');
  const code = (messages as { code?: string }[]).find((message) => message.code)?.code;
  if (!code) throw new Error('The shop has not sent a verification code.');
  return code;
}

export async function createSession(
  customer: SampleCustomer,
): Promise<{ authToken: string; userId: number }> {
  const credentials = { approach: 'email', email: emailByCustomer[customer], password: 'shop-server' };
  const { data } = await sendRequest('POST', 'api/v2/en-HK/mobile_ecom/sessions', {
    data: { session: credentials },
  });
  return { authToken: data.session.auth_token, userId: data.session.user_id };
}

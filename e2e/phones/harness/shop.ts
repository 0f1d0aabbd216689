import { realEnvironment } from './process';

export const shopUrl = process.env.EXPO_PUBLIC_TRIAL_SERVER as string;

const emails = {
  'Every Member': 'member@example.com',
  'Gift Friend': 'friend@example.com',
  'New Member': 'new@example.com',
  'Test Member': 'tester@example.com',
};
export type Customer = keyof typeof emails;

type Method = 'GET' | 'POST' | 'PUT';

async function send(method: Method, path: string, body: object) {
  const reply = await realEnvironment.fetch(`${shopUrl}/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
    body: method === 'GET' ? undefined : JSON.stringify(body),
  });
  if (!reply.ok) throw new Error(`${path}: ${reply.status} ${await reply.text()}`);
  return reply.json();
}

/** One of the server's switches for trying things out. */
export const callDevEndpoint = (method: Method, path: string, body: object = {}) =>
  send(method, `dev/${path}`, body);

/** The newest code that the shop has sent by SMS or e-mail. */
export async function getLastCode(): Promise<string> {
  const { messages } = await callDevEndpoint('GET', 'messages');
  const code = (messages as { code?: string }[]).find((message) => message.code)?.code;
  if (!code) throw new Error('The shop has sent no code.');
  return code;
}

export async function createLogin(customer: Customer): Promise<{ authToken: string; userId: number }> {
  const session = { approach: 'email', email: emails[customer], password: 'shop-server' };
  const { data } = await send('POST', 'api/v2/en-HK/mobile_ecom/sessions', { data: { session } });
  return { authToken: data.session.auth_token, userId: data.session.user_id };
}

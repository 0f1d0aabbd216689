import { createShopClient } from '../../shop-client';
import { realEnvironment } from './app-process';

export const shopUrl = process.env.EXPO_PUBLIC_TRIAL_SERVER as string;

const client = createShopClient(shopUrl, realEnvironment.fetch);
export const { callDevEndpoint, getVerificationCode } = client;

const emailByCustomer = {
  'Every Member': 'member@example.com',
  'Gift Friend': 'friend@example.com',
  'New Member': 'new@example.com',
  'Test Member': 'tester@example.com',
};
export type SampleCustomer = keyof typeof emailByCustomer;

export async function createSession(
  customer: SampleCustomer,
): Promise<{ authToken: string; userId: number }> {
  const credentials = { approach: 'email', email: emailByCustomer[customer], password: 'shop-server' };
  const { data } = await client.sendRequest('POST', 'api/v2/en-HK/mobile_ecom/sessions', {
    data: { session: credentials },
  });
  return { authToken: data.session.auth_token, userId: data.session.user_id };
}

import { socialSignIn } from '.';

jest.unmock('.');
const mockSignIn = jest.fn();
jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  signInAsync: () => mockSignIn(),
}));

test('reuses the name from the first Apple sign-in when the same customer signs in again', async () => {
  const mockCredential = (user: string, givenName: string | null) =>
    mockSignIn.mockResolvedValueOnce({
      user,
      identityToken: 'token',
      fullName: { givenName, familyName: null },
    });
  mockCredential('ada', 'Ada');
  mockCredential('ada', null);
  mockCredential('bob', null);
  const credentials = [];
  for (const _ of [1, 2, 3]) credentials.push(await socialSignIn.apple());
  expect(credentials).toEqual([
    { identityToken: 'token', givenName: 'Ada' },
    { identityToken: 'token', givenName: 'Ada' },
    { identityToken: 'token' },
  ]);
});

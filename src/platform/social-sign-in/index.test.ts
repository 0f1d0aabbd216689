import { socialSignIn } from '.';

jest.unmock('.');
const mockSignIn = jest.fn();
jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  signInAsync: () => mockSignIn(),
}));

test('the name that Apple gives only once is there at the next try, and nobody else gets it', async () => {
  const answer = (user: string, givenName: string | null) =>
    mockSignIn.mockResolvedValueOnce({
      user,
      identityToken: 'token',
      fullName: { givenName, familyName: null },
    });
  answer('ada', 'Ada');
  answer('ada', null);
  answer('bob', null);
  const names = [];
  for (const _ of [1, 2, 3]) names.push(await socialSignIn.apple());
  expect(names).toEqual([
    { identityToken: 'token', givenName: 'Ada' },
    { identityToken: 'token', givenName: 'Ada' },
    { identityToken: 'token' },
  ]);
});

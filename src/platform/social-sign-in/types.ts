export type SocialProvider = 'apple' | 'facebook';

export interface AppleCredential {
  identityToken: string;
  /** Apple sends the name only at the first sign-in. */
  givenName?: string;
  familyName?: string;
}

/**
 * Apple's and Facebook's sign-in dialogs. They reject with an `Error` whose message can be shown to the
 * customer.
 */
export interface SocialSignIn {
  available(provider: SocialProvider): boolean;
  apple(): Promise<AppleCredential | 'cancelled'>;
  /**
   * Signs out of Facebook first, so that every attempt starts over. On iOS, this also requests permission to
   * track the customer. Without it, Facebook returns no access token.
   */
  facebook(permissions: string[]): Promise<{ accessToken: string } | 'cancelled' | 'trackingRefused'>;
}

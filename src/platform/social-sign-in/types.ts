export type SocialProvider = 'apple' | 'facebook';

export interface AppleCredential {
  identityToken: string;
  /** Apple sends the name only at the first sign-in. */
  givenName?: string;
  familyName?: string;
}

/**
 * The sign-in dialogs of Apple and Facebook. They reject with an `Error` that has a message for the customer.
 */
export interface SocialSignIn {
  available(provider: SocialProvider): boolean;
  apple(): Promise<AppleCredential | 'cancelled'>;
  /**
   * Signs out of Facebook first, so that every attempt starts over. On iOS, this also asks for permission to
   * track, because Facebook returns no access token without it.
   */
  facebook(permissions: string[]): Promise<{ accessToken: string } | 'cancelled' | 'trackingRefused'>;
}

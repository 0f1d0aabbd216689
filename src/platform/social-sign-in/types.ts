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
   * Opens Facebook's sign-in dialog, after signing out of the previous Facebook session. On iOS, first asks
   * for permission to track the customer, because Facebook returns no access token without that permission.
   */
  facebook(permissions: string[]): Promise<{ accessToken: string } | 'cancelled' | 'trackingRefused'>;
}

export type SocialProvider = 'apple' | 'facebook';

export interface AppleCredential {
  identityToken: string;
  /** Apple gives the name at the first sign-in only. */
  givenName?: string;
  familyName?: string;
}

/** The providers' own sign-in dialogs. A failure is an `Error` with a message to show. */
export interface SocialSignIn {
  available(provider: SocialProvider): boolean;
  apple(): Promise<AppleCredential | 'cancelled'>;
  /**
   * Signs out of Facebook first, so that every attempt starts afresh. On an iPhone it asks whether the application may
   * track, without which Facebook gives no access token.
   */
  facebook(permissions: string[]): Promise<{ accessToken: string } | 'cancelled' | 'trackingRefused'>;
}

/**
 * Resolves the trial server's URL in browsers, where "same-origin" selects the page's own origin.
 */
const configuredUrl = process.env.EXPO_PUBLIC_TRIAL_SERVER ?? '';

export const trialServerUrl: string =
  configuredUrl === 'same-origin' ? window.location.origin : configuredUrl.replace(/\/+$/, '');

const configuredUrl = process.env.EXPO_PUBLIC_TRIAL_SERVER ?? '';
if (configuredUrl === 'same-origin') throw new Error('EXPO_PUBLIC_TRIAL_SERVER: phones need the full URL');

/**
 * The shop server's URL in a trial build, without a trailing slash. Empty in all other builds, which must not
 * simulate device features.
 */
export const trialServerUrl: string = configuredUrl.replace(/\/+$/, '');

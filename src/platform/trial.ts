const setting = process.env.EXPO_PUBLIC_TRIAL_SERVER ?? '';
if (setting === 'same-origin') throw new Error('EXPO_PUBLIC_TRIAL_SERVER: a phone needs the full address');

/**
 * The shop server's URL in a trial build, without a trailing slash; empty in every other build. Device
 * facilities may be simulated only when it is set.
 */
export const trialServerUrl: string = setting.replace(/\/+$/, '');

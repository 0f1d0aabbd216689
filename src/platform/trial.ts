const setting = process.env.EXPO_PUBLIC_TRIAL_SERVER ?? '';
if (setting === 'same-origin') throw new Error('EXPO_PUBLIC_TRIAL_SERVER: a phone needs the full address');

/**
 * The shop server that a trial build is made for, without a slash at the end; empty in every other build.
 * Only where it is set may a stand-in invent what the device would answer.
 */
export const trialServer: string = setting.replace(/\/+$/, '');

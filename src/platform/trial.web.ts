const setting = process.env.EXPO_PUBLIC_TRIAL_SERVER ?? '';

export const trialServerUrl: string =
  setting === 'same-origin' ? window.location.origin : setting.replace(/\/+$/, '');

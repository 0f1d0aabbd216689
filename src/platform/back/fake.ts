import type { Back } from './types';

export { addHandler as onBackKey, pressBack } from './handlers';

export const onEscape: Back['onEscape'] = () => () => {};

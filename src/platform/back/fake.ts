import type { Back } from './types';

export { addBackHandler as onBackKey, pressBack } from './handlers';

export const onEscape: Back['onEscape'] = () => () => {};

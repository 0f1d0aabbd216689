import { color, createStyleFactory, ScreenHeight, ScreenWidth } from '@/theme';
import type { ToastMessage } from './types';

export default createStyleFactory(({ type = 'default', state = 'default' }: Partial<ToastMessage> = {}) => ({
  touchArea: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 999999999 },
  row: { position: 'absolute', top: '50%', left: 16, right: 16, alignItems: 'center' },
  unmeasured: { opacity: 0 },
  toast: {
    width: type === 'default' ? '100%' : undefined,
    maxWidth: 400,
    paddingVertical: type === 'default' ? 22 : 10,
    paddingHorizontal: 20,
    borderRadius: type === 'pill' ? Math.max(ScreenHeight(), ScreenWidth()) : 6,
    backgroundColor: color(`toast.${state}.background`),
  },
  text: {
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color(`toast.${state}.text`),
  },
}));

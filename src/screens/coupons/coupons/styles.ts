/*
 * Insets the redemption code button from the screen sides and the top.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  codeButton: { paddingTop: 16, paddingHorizontal: 16 },
}));

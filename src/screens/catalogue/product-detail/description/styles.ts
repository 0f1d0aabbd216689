/*
 * Supplies the spacing of the description blocks and their read-more button.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  part: { paddingHorizontal: 16, marginBottom: 24 },
  readMoreButton: { marginTop: 12 },
}));

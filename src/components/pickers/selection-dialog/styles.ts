/*
 * Limits the sheet body, messages included, to the option list's maximum height, and styles those
 * messages.
 */
import { getMaxListHeight } from '@/components/pickers/option-list';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  body: { maxHeight: getMaxListHeight() },
  message: {
    paddingHorizontal: 20,
    paddingTop: 12,
    fontSize: 14,
    color: color('bottomSheet.body.content'),
  },
}));

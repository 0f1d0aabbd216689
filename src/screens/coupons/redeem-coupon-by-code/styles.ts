/*
 * Pads the field by 16 and removes the footer's top padding and border.
 */
import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  field: { padding: 16 },
  footer: { paddingTop: 0, borderTopWidth: 0 },
}));

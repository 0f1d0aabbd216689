import { Text, type TextProps } from '@/components/layout/text';
import { device } from '@/platform/device';

/**
 * Shows an order number in large type. Phones shrink a long number to fit on one line. Browsers can't shrink
 * text, so they wrap the number instead.
 */
export const OrderNumber = (props: Pick<TextProps, 'children' | 'selectable' | 'style'>) => (
  <Text numberOfLines={device.os === 'web' ? undefined : 1} adjustsFontSizeToFit {...props} />
);

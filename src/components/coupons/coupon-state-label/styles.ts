import { color, createStyleFactory } from '@/theme';

export const couponStateLabelStyles = createStyleFactory(() => ({
  box: { padding: 6, borderBottomRightRadius: 6, backgroundColor: color('couponStateLabelActiveBackground') },
  pendingBox: { backgroundColor: color('couponStateLabelPendingBackground') },
  inactiveBox: { backgroundColor: color('couponStateLabelInactiveBackground') },
  text: { fontSize: 11, fontWeight: '600', color: color('couponStateLabelActiveText') },
  pendingText: { color: color('couponStateLabelPendingText') },
  inactiveText: { color: color('couponStateLabelInactiveText') },
}));

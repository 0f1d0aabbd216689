/*
 * Supplies the theme-dependent styles for the coupon token screen, from the section boxes to the
 * lock drawn over a masked code. The `color` lookups sit inside the callback, so they run when
 * `createStyleFactory` calls it.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

/**
 * `lockBox` is absolutely positioned with `inset: 0`, so it covers its parent without adding
 * height and centers the 100 by 100 `lock` there, while `placeholder` fades its content to a tenth
 * of full opacity. `maxWidth: '100%'` keeps a long `value` from growing wider than its container.
 */
export default createStyleFactory(() => ({
  label: { position: 'absolute', top: 0, left: 0 },
  status: { fontSize: 13, fontWeight: 'bold', color: color('card.title') },
  pendingContent: { paddingVertical: 40 },
  section: {
    alignItems: 'center',
    gap: 10,
    padding: 24,
    backgroundColor: color('list.item.background'),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  value: {
    maxWidth: '100%',
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color('couponTokenQrCodeValue'),
  },
  star: { width: 17, height: 16, color: color('couponTokenCanSelfUseIndicatorIcon') },
  clock: { fontSize: 16, marginTop: 0 },
  reminder: { maxWidth: 300, fontSize: 14, textAlign: 'center', color: color('card.content') },
  placeholder: { opacity: 0.1 },
  lockBox: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  lock: { width: 100, height: 100, color: color('qrCode.color') },
  button: { alignSelf: 'center', minWidth: 220, marginTop: 6 },
  sectionTitle: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color('card.title'),
  },
  subtitle: { fontSize: 14, textAlign: 'center', color: color('card.content') },
  giftIcon: { width: 56, height: 56, marginVertical: 6, color: color('primary') },
  resend: {
    fontSize: 14,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: color('card.content'),
  },
  sharedAt: { fontSize: 12, color: color('couponTokenItemSharedLabelText') },
}));

import type { UiColors } from './ui-colors';

export { basePalette, getLayout } from './layout-colors';
export { getUi } from './ui-colors';

/**
 * Adds the colours of individual elements. By default, they match the component colours, but the server's
 * theme can override them.
 */
export function getElements(ui: UiColors) {
  // The server's theme may have replaced a whole colour group with another value, so any group can be
  // missing.
  const c: DeepPartial<UiColors> = ui;
  return {
    ...ui,
    // The add-to-cart button uses the colours of the filled button. `buildColors` also applies overrides of
    // the add-to-cart button to the filled button.
    addToCartButton: { default: c.button?.filled ?? {}, disable: c.button?.filledDisable ?? {} },
    bottomTabNavigatorBadge: c.badge?.background,
    bottomTabNavigatorBigButtonBadge: c.badge?.background,
    couponStateLabelActiveBackground: c.card?.label?.success?.background,
    couponStateLabelActiveText: c.card?.label?.success?.text,
    couponStateLabelInactiveBackground: c.card?.label?.disable?.background,
    couponStateLabelInactiveText: c.card?.label?.disable?.text,
    couponStateLabelPendingBackground: c.card?.label?.pending?.background,
    couponStateLabelPendingText: c.card?.label?.pending?.text,
    couponTokenCanSelfUseIndicatorIcon: c.text,
    couponTokenQrCodeValue: c.text,
    couponTokenItemSharedLabelText: c.card?.info,
    couponTokenItemUsableCouponTokenCountBackground: c.card?.activeBackground,
    couponTokenItemUsableCouponTokenCountText: c.card?.activeText,
    dineInBanner: {
      background: { default: c.card?.background, highlight: c.backgroundError },
      text: { default: c.card?.title, highlight: c.textError },
    },
    dineInPlaceOrderReminder: {
      background: c.infoBlock?.background,
      border: c.card?.border,
      text: c.card?.title,
    },
    headerSideButtonBadge: c.badge?.background,
    nfcScanBottomSheetIconAndroid: c.icon,
    orderNumber: c.primary,
    storeInfoIcon: c.primary,
  };
}

type DeepPartial<T> = T extends object ? { [K in keyof T]?: DeepPartial<T[K]> } : T;

export type ThemeColors = ReturnType<typeof getElements>;

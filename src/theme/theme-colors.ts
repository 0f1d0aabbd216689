import type { UiColors } from './ui-colors';

export { base, getLayout } from './layout-colors';
export { getUi } from './ui-colors';

/** Single elements that follow a component's colours, unless the server sets them on their own. */
export function getElements(ui: UiColors) {
  // The server may have replaced a whole group by something else, so every step can be missing.
  const c: DeepPartial<UiColors> = ui;
  return {
    ...ui,
    // Aliases of the button groups, not copies: overriding one overrides the other.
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
